// PixiJS asks which browser it runs in, and Node.js does not have a navigator.
Object.assign(globalThis, { navigator: { userAgent: '' } })
