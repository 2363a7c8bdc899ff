// The synthesiser opens an audio device when it is loaded. Workers and tests have none, so it gets an empty class.
globalThis.AudioContext ??= class {} as typeof AudioContext
