/** A kind of fish, with its name on the server and the look of its picture. */
export interface FishKind {
  name: string
  /** Length and height of its picture. */
  length: number
  breadth: number
  /** Seconds for one movement of the tail, and how far the tail moves, as a share of the length. */
  beat: number
  swing: number
  /** True when its picture stands upright. Then it only leans and never turns upside down. */
  upright: boolean
  /** The colour of the light around a valuable fish. Null for others. */
  aura: string | null
  /** 0 is near, 1 is far away. */
  depth: number
}

type Look = Partial<Pick<FishKind, 'beat' | 'swing' | 'upright' | 'aura' | 'depth'>>

const kind = (name: string, length: number, breadth: number, look: Look = {}): FishKind => ({
  name,
  length,
  breadth,
  beat: 0.5 + length / 250,
  swing: 0.05,
  upright: false,
  aura: null,
  depth: length < 70 ? 0.14 : length < 95 ? 0.06 : 0,
  ...look,
})

const gold = '#ffb83a'
const upright = { upright: true, swing: 0.025 }

/** In the order of the server's numbers. */
export const fishKinds: readonly FishKind[] = [
  kind('Cuttle', 69, 73, upright),
  kind('GoldFish', 55, 48),
  kind('LightenFish', 75, 80, { ...upright, aura: '#5ad8ff' }),
  kind('Mermaid', 105, 79, upright),
  kind('Octopus', 97, 94, upright),
  kind('PufferFish', 78, 84),
  kind('SeaFish', 79, 64),
  kind('Shark', 321, 100, { beat: 1.8, swing: 0.045 }),
  kind('Stringray', 91, 56, { swing: 0.025 }),
  kind('Turtle', 91, 56, { swing: 0.025 }),
  kind('CaThanTai', 104, 91, { aura: gold }),
  kind('FlyingFish', 60, 53),
  kind('GoldenFrog', 114, 106, { ...upright, swing: 0, aura: gold }),
  kind('SeaTurtle', 130, 81, { swing: 0.025 }),
  kind('MerMan', 163, 120, { ...upright, swing: 0.015 }),
  kind('Phoenix', 207, 180, { ...upright, aura: '#ff7a3a' }),
  kind('MermaidBig', 191, 180, upright),
  kind('MermaidSmall', 105, 94, upright),
  kind('BombFish', 105, 114, { aura: '#ff4a3a' }),
  kind('Fish19', 87, 77, { ...upright, swing: 0 }),
  kind('Fish20', 105, 105, upright),
  kind('Fish21', 206, 76, { swing: 0.05 }),
  kind('Fish22', 96, 96, upright),
  kind('Fish23', 218, 210, upright),
  kind('Fish24', 246, 240, { ...upright, aura: gold }),
]
