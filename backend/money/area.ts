import type { Area } from '../core/area.ts';
import { ApiCashback } from './cashback/ApiCashback.ts';
import { addDemo } from './demo.ts';
import { checkLedger } from './ledger.ts';
import { paymentSettings } from './payments/paypal.ts';
import { addTestService } from './payments/testService.ts';
import { ApiPayPalAbonnement } from './plans/ApiPayPalAbonnement.ts';
import { ApiSubscription } from './plans/ApiSubscription.ts';
import { tables } from './tables.ts';
import { addTestRegister } from './vat.ts';
import { ApiPayPalVayCoin } from './wallet/ApiPayPalVayCoin.ts';
import { ApiVayCoin } from './wallet/ApiVayCoin.ts';

export const money = {
  scripts: {
    '/store/ApiPayPalAbonnement.php': ApiPayPalAbonnement,
    '/store/ApiSubscription.php': ApiSubscription,
    '/wallet/ApiCashback.php': ApiCashback,
    '/wallet/ApiPayPalVayCoin.php': ApiPayPalVayCoin,
    '/wallet/ApiVayCoin.php': ApiVayCoin,
  },
  tables,
  addRoutes: (server, services) => {
    checkLedger(services);
    if (paymentSettings().localhost) addTestService(server, services);
    addTestRegister(server);
  },
  addDemo,
} satisfies Area;
