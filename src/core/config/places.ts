/** Where the services are, unless the deployment says otherwise. */
export const usualPlaces = { host: 'portal.example', address: 'https://{label}{host}', apiLabel: 'api.' }

/**
 * Fills in what an address of the settings leaves open. The page also asks the portal with it before any script has come, so
 * it stands alone.
 */
export function fillAddress(template: string, open: { origin: string; label: string; host: string }): string {
  return template
    .replace('{origin}', () => open.origin)
    .replace('{label}', () => open.label)
    .replace('{host}', () => open.host)
}
