import { useEffect, useMemo, useState } from 'react';
import { useAuth } from '../../auth/AuthProvider';
import { useI18n } from '../../i18n';
import { ProfileApi } from '../../profile/ProfileApi';
import { countryOfLanguage, homeOf } from './country';
import { buildHolidayIndex, getHolidayData, type HolidayIndex } from './HolidayService';
import type { HolidayTable } from './rules';

export type Holidays = { table: HolidayTable; index: HolidayIndex; department: string };

/**
 * The holidays of the person's country: the one in their record or else their profile, and until
 * that is known, the one of their language.
 */
export function useHolidays(): Holidays {
  const { user } = useAuth();
  const { language } = useI18n();
  const [profileHome, setProfileHome] = useState<ReturnType<typeof homeOf> | null>(null);
  const recordHome = homeOf(user);
  const isKnown = !!recordHome.country || !!profileHome;

  useEffect(() => {
    if (isKnown) return;
    let isCurrent = true;
    ProfileApi.getProfile().then(
      (profile) => isCurrent && setProfileHome(homeOf(profile)),
      (error: unknown) => console.warn('[Agenda] the country stays unknown:', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [isKnown]);

  const home = recordHome.country ? recordHome : profileHome;
  const country = home?.country || countryOfLanguage(language);
  const department = home?.department ?? '';
  return useMemo(() => {
    const table = getHolidayData(country);
    return { table, index: buildHolidayIndex(table), department };
  }, [country, department]);
}
