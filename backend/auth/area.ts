import type { Area } from '../core/area.ts';
import { ApiAuthCreatePin } from './ApiAuthCreatePin.ts';
import { ApiAuthForgotPinCode } from './ApiAuthForgotPinCode.ts';
import { ApiAuthGoogle } from './ApiAuthGoogle.ts';
import { ApiAuthGoogleLink } from './ApiAuthGoogleLink.ts';
import { ApiAuthLogin } from './ApiAuthLogin.ts';
import { ApiAuthResendCode } from './ApiAuthResendCode.ts';
import { ApiAuthResetPin } from './ApiAuthResetPin.ts';
import { ApiAuthVerifyCode } from './ApiAuthVerifyCode.ts';
import { ApiAuthVerifyPin } from './ApiAuthVerifyPin.ts';
import { ApiCheckUniqueness } from './ApiCheckUniqueness.ts';
import { ApiFinalizeProfile } from './ApiFinalizeProfile.ts';
import { ApiForgotPassword } from './ApiForgotPassword.ts';
import { ApiLogin } from './ApiLogin.ts';
import { ApiResetPassword } from './ApiResetPassword.ts';
import { ApiSignup } from './ApiSignup.ts';
import { addDemo } from './demo.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const auth = {
  scripts: {
    '/auth/ApiAuthCreatePin.php': ApiAuthCreatePin,
    '/auth/ApiAuthForgotPinCode.php': ApiAuthForgotPinCode,
    '/auth/ApiAuthGoogle.php': ApiAuthGoogle,
    '/auth/ApiAuthGoogleLink.php': ApiAuthGoogleLink,
    '/auth/ApiAuthLogin.php': ApiAuthLogin,
    '/auth/ApiAuthResendCode.php': ApiAuthResendCode,
    '/auth/ApiAuthResetPin.php': ApiAuthResetPin,
    '/auth/ApiAuthVerifyCode.php': ApiAuthVerifyCode,
    '/auth/ApiAuthVerifyPin.php': ApiAuthVerifyPin,
    '/auth/ApiCheckUniqueness.php': ApiCheckUniqueness,
    '/auth/ApiFinalizeProfile.php': ApiFinalizeProfile,
    '/auth/ApiForgotPassword.php': ApiForgotPassword,
    '/auth/ApiLogin.php': ApiLogin,
    '/auth/ApiResetPassword.php': ApiResetPassword,
    '/auth/ApiSignup.php': ApiSignup,
  },
  tables,
  addRoutes,
  addDemo,
} satisfies Area;
