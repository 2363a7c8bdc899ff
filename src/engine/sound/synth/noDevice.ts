// The synthesiser opens an audio device as it loads. Where it only calculates, there is none to open.
globalThis.AudioContext ??= class {} as typeof AudioContext
