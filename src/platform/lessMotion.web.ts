const query = window.matchMedia('(prefers-reduced-motion: reduce)');

export const wantsLessMotion = (): boolean => query.matches;
