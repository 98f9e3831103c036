/**
 * Fills "{0}", "{1}" ... with the values at these positions. A placeholder without a value stays as it is,
 * and a value that holds a placeholder itself is not filled again.
 */
export function format(text: string, ...values: readonly unknown[]): string {
  return text.replace(/\{(\d+)\}/g, (placeholder, digits: string) => {
    const value = values[Number(digits)];
    return value === undefined || value === null ? placeholder : String(value);
  });
}
