import { useState } from 'react';

/** The latest value that there was: what a sheet shows on while it closes. */
export function useLastValue<Value extends object | string>(value: Value | null): Value | null {
  const [last, setLast] = useState(value);
  if (value && value !== last) setLast(value);
  return value ?? last;
}
