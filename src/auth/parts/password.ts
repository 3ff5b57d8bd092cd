export const PASSWORD_SPECIALS = '@$!%*?#&';

export const PASSWORD_CHECKS = {
  minLength: (password: string) => password.length >= 8,
  uppercase: (password: string) => /[A-Z]/.test(password),
  lowercase: (password: string) => /[a-z]/.test(password),
  digit: (password: string) => /[0-9]/.test(password),
  special: (password: string) => [...PASSWORD_SPECIALS].some((mark) => password.includes(mark)),
};

export const isStrongPassword = (password: string) =>
  Object.values(PASSWORD_CHECKS).every((holds) => holds(password));
