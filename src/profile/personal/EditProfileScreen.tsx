import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Alert, Pressable, StyleSheet, Text, type TextInput, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LocalFile } from '../../platform/facilities';
import { getPhotoUrl } from '../../platform/mediaAddress';
import { choosePhoto } from '../../platform/picker';
import { makeSmaller } from '../../platform/picture';
import { Avatar } from '../../ui/Avatar';
import { Icon } from '../../ui/icons/Icon';
import { ListLoadState } from '../../ui/loading/ListLoadState';
import { useAction } from '../../ui/loading/useAction';
import { useListLoad } from '../../ui/loading/useListLoad';
import type { ProfileRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { BioField } from '../BioField';
import { ProfileApi } from '../ProfileApi';
import { SaveButton } from '../SaveButton';
import { useSavedMark } from '../useSavedMark';

const LONGEST_SIDE = 800;
/** The page slides in first. */
const FOCUS_AFTER_MS = 150;

/** Changes photo and words. What was chosen and typed stays, whatever comes in between. */
export function EditProfileScreen() {
  const styles = useEditProfileStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const bioField = useRef<ComponentRef<typeof TextInput>>(null);
  const {
    data: profile,
    error,
    reload,
  } = useListLoad(ProfileApi.getProfile, {
    name: 'profile',
    failedText: t('screens.profile.error'),
  });
  /** What this screen has stored since the profile was first read. */
  const [stored, setStored] = useState<{ description?: string; photo?: string }>({});
  const [typed, setTyped] = useState<string | null>(null);
  const [photo, setPhoto] = useState<LocalFile | null>(null);
  const [isSaved, setSaved] = useSavedMark();
  const description = stored.description ?? profile?.description ?? '';
  const bio = typed ?? description;

  const pickPhoto = async () => {
    try {
      const chosen = await choosePhoto();
      if (!chosen) return;
      setPhoto(await makeSmaller(chosen, LONGEST_SIDE));
      setSaved(false);
    } catch (failure) {
      console.error('Image picker error:', failure);
    }
  };

  useFocusRequest({
    photo: () => void pickPhoto(),
    bio: () => void setTimeout(() => bioField.current?.focus(), FOCUS_AFTER_MS),
  });

  const { run: handleSave, isBusy } = useAction(async () => {
    if (!photo && bio === description) return;
    setSaved(false);
    try {
      if (photo) {
        const { profile_photo_url } = await ProfileApi.uploadProfilePhoto(photo.uri);
        if (!profile_photo_url) throw new Error('Photo upload failed');
        setStored((before) => ({ ...before, photo: profile_photo_url }));
        setPhoto(null);
      }
      if (bio !== description) {
        await ProfileApi.updateProfile({ description_profile: bio });
        setStored((before) => ({ ...before, description: bio }));
        setTyped((latest) => (latest === bio ? null : latest));
      }
      setSaved(true);
    } catch (failure) {
      Alert.alert('Error', (failure instanceof Error && failure.message) || 'Failed to save');
    }
  });

  if (!profile)
    return (
      <Page title={t('screens.editProfile.title')} end={null} isList>
        <ListLoadState error={error} retryTitle={t('screens.profile.retry')} onRetry={reload} />
      </Page>
    );
  return (
    <Page
      title={t('screens.editProfile.title')}
      end={null}
      foot={<SaveButton isSaved={isSaved} isBusy={isBusy} onPress={handleSave} />}
    >
      <Card>
        <Pressable
          onPress={pickPhoto}
          role="button"
          style={({ pressed }) => [styles.photo, pressed && styles.pressed]}
        >
          <View>
            <Avatar
              photo={photo?.uri ?? getPhotoUrl(stored.photo ?? profile.profile_photo_url)}
              size={120}
            />
            <View style={styles.badge}>
              <Icon name="camera" size={18} color={theme.colors.textInverse} />
            </View>
          </View>
          <Text style={styles.change}>{t('screens.editProfile.changePhoto')}</Text>
        </Pressable>
        {!!profile.pseudo && <Text style={styles.name}>{`¤-${profile.pseudo}-¤`}</Text>}
        <BioField
          ref={bioField}
          value={bio}
          onChangeText={(text) => {
            setSaved(false);
            setTyped(text);
          }}
        />
      </Card>
    </Page>
  );
}

/** Other screens may ask for the photo or the words; each request is served once. */
function useFocusRequest(serve: Record<'photo' | 'bio', () => void>) {
  const isFocused = useIsFocused();
  const navigation = useNavigation<NativeStackNavigationProp<ProfileRoutes, 'EditProfile'>>();
  const focus = useRoute<RouteProp<ProfileRoutes, 'EditProfile'>>().params?.focus;
  const start = useEffectEvent((asked: 'photo' | 'bio') => {
    navigation.setParams({ focus: undefined });
    serve[asked]?.();
  });
  useEffect(() => {
    if (focus && isFocused) start(focus);
  }, [focus, isFocused]);
}

const createEditProfileStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    photo: { alignItems: 'center', alignSelf: 'center', gap: spacing.md },
    pressed: { opacity: 0.75 },
    badge: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      width: 36,
      height: 36,
      borderRadius: 18,
      borderWidth: 2,
      borderColor: colors.panelSurface,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primary,
    },
    change: {
      color: colors.primary,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
    },
    name: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 26,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
  });

const useEditProfileStyles = makeStyles(createEditProfileStyles);
