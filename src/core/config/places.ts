/** Addresses of the services, if the settings name no others. */
export const usualPlaces = { host: 'portal.example', address: 'https://{label}{host}', apiLabel: 'api.' }

/**
 * Fills in the placeholders of an address from the settings. The page also uses it before the scripts have arrived, so
 * this file imports nothing.
 */
export function fillAddress(template: string, open: { origin: string; label: string; host: string }): string {
  return template
    .replace('{origin}', () => open.origin)
    .replace('{label}', () => open.label)
    .replace('{host}', () => open.host)
}
