import { type ParticlesProps, particles } from '#engine/widgets/particles'

/** Coins that jump up behind a win and fall down. Call `restart` to start them. */
export const coinFountain = (props: Pick<ParticlesProps, 'count' | 'width'>) =>
  particles({
    frames: ['coin'],
    life: [0.8, 1.3],
    size: [22, 44],
    speed: [290, 590],
    direction: [-50, 50],
    gravity: 1200,
    height: 20,
    ...props,
  })
