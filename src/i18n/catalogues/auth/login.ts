import type { Section } from '../section';

export const login = {
  title: ['Login', 'Se connecter', 'Anmelden', 'Accedi', 'Iniciar sesion'],
  email: ['Email', 'E-mail', 'E-Mail', 'Email', 'Correo electronico'],
  emailPlaceholder: [
    'Enter your email',
    'Saisis ton adresse e-mail',
    'E-Mail-Adresse eingeben',
    'Inserisci la tua e-mail',
    'Ingresa tu correo',
  ],
  password: ['Password', 'Mot de passe', 'Passwort', 'Password', 'Contrasena'],
  passwordPlaceholder: [
    'Enter your password',
    'Saisis ton mot de passe',
    'Passwort eingeben',
    'Inserisci la password',
    'Ingresa tu contrasena',
  ],
  submit: ['Log In', 'Se connecter', 'Anmelden', 'Accedi', 'Iniciar sesion'],
  forgotPassword: [
    'Forgot password?',
    'Mot de passe oublié ?',
    'Passwort vergessen?',
    'Password dimenticata?',
    'Olvidaste tu contrasena?',
  ],
  noAccount: [
    "Don't have an account?",
    'Pas encore de compte ?',
    'Noch kein Konto?',
    'Non hai un account?',
    'No tienes una cuenta?',
  ],
  attemptsRemaining: [
    '{{count}} attempt(s) remaining',
    '{{count}} tentative(s) restante(s)',
    'Noch {{count}} Versuch(e)',
    'Tentativi rimasti: {{count}}',
    '{{count}} intento(s) restante(s)',
  ],
  accountLocked: [
    'Account locked for {{hours}} hour(s)',
    'Compte bloqué pendant {{hours}} heure(s)',
    'Konto für {{hours}} Stunde(n) gesperrt',
    'Account bloccato per {{hours}} ora/e',
    'Cuenta bloqueada por {{hours}} hora(s)',
  ],
} satisfies Section;
