/*
 * Checks the life of nodes and their components, and the geometry and order of siblings, on a real
 * tree below one planted root. A `Probe` writes each moment of its life into the shared list
 * `told`, and `take` hands out that list and empties it, so an expectation covers just what
 * happened since the previous `take`. Probes can also act at such a moment, which lets the tests
 * change the tree while it is being woken, updated or hidden.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { Component } from './component'
import { loop } from './loop'
import { Node } from './node'
import { faultsDuring } from './testing'
import { tween } from './tween'
import { label } from './widgets/label'

const root = new Node({ name: 'root', width: 1398, height: 786 })
Node.plant(root)

let told: string[]
beforeEach(() => {
  root.destroyChildren()
  // This has to follow the destruction above, because the probes of the previous test still report
  // their end.
  told = []
})

type Moment = 'load' | 'enable' | 'start' | 'update' | 'disable' | 'destroy'

/** Records what happens to it. It can also do something at one of these moments. */
class Probe extends Component {
  constructor(
    readonly name: string,
    private readonly acts: Partial<Record<Moment, (self: Probe) => void>> = {},
  ) {
    super()
  }
  protected override onLoad = () => this.tell('load')
  protected override onEnable = () => this.tell('enable')
  protected override start = () => this.tell('start')
  protected override update = () => this.tell('update')
  protected override onDisable = () => this.tell('disable')
  protected override onDestroy = () => this.tell('destroy')

  private tell(moment: Moment) {
    // Written down before the act runs, so that a moment is recorded even if its act throws, and
    // ahead of whatever the act causes.
    told.push(`${moment} ${this.name}`)
    this.acts[moment]?.(this)
  }
}

const take = () => told.splice(0)

/**
 * Nothing is told yet when this returns: a new node is not active in the tree until it is added
 * below an active parent.
 */
function probe(name: string, acts?: ConstructorParameters<typeof Probe>[1], children: Node[] = [], active = true) {
  const node = new Node({ name, active, children })
  node.attach(new Probe(name, acts))
  return node
}

it('loads all nodes of a branch, from the top, before it enables any of them', () => {
  const hidden = probe('tab', {}, [], false)
  const panel = probe('panel', {}, [probe('field'), hidden, probe('button')])
  const window = probe('window', {}, [panel])
  window.active = false
  root.add(window)
  expect(take()).toEqual([])

  window.active = true
  expect(take()).toEqual([
    ...['load window', 'load panel', 'load field', 'load button'],
    ...['enable window', 'enable panel', 'enable field', 'enable button'],
  ])
  hidden.active = true
  expect(take()).toEqual(['load tab', 'enable tab'])

  window.active = false
  panel.active = false
  expect(take()).toEqual(['disable window', 'disable panel', 'disable field', 'disable tab', 'disable button'])
  // `panel` was switched off while already asleep, which told nothing, but it now keeps its branch
  // asleep. `window` is not loaded a second time.
  window.active = true
  expect(take()).toEqual(['enable window'])
})

it('also loads what a view creates while it is loading', () => {
  const hidden = probe('hidden', {}, [], false)
  // All three join the batch that is already waking, so they are enabled only after the whole
  // branch has loaded. None is loaded twice, because nodes already active in the tree are skipped.
  const build = ({ node }: Component) => {
    node.add(probe('built'))
    node.attach(new Probe('attached'))
    hidden.active = true
  }
  root.add(probe('view', { load: build }, [hidden]))
  const order = ['view', 'built', 'attached', 'hidden']
  expect(take()).toEqual([...order.map(name => `load ${name}`), ...order.map(name => `enable ${name}`)])
})

it('calls `start` before the first update, but not while the node is hidden', () => {
  const second = probe('second')
  const first = probe('first', { update: () => (second.active = false) })
  root.add(first)
  root.add(second)
  take()
  loop.step(0.1)
  // `first` hides `second` before its turn in this same frame, so `second` neither starts nor
  // updates.
  expect(take()).toEqual(['start first', 'update first', 'disable second'])
  first.active = false
  second.active = true
  take()
  loop.step(0.1)
  loop.step(0.1)
  expect(take()).toEqual(['start second', 'update second', 'update second'])
})

it('changes the parent without changing the place on the screen', () => {
  const from = new Node({ x: 100, y: 50 })
  const to = new Node({ x: -300, y: 20, scale: 2 })
  const child = probe('child')
  child.x = 7
  root.add(from)
  root.add(to)
  from.add(child)
  const place = child.toWorld()
  take()

  child.moveTo(to)
  expect(child.toWorld()).toEqual(place)
  // The child was at (107, 50) on the screen. Measured from `to`, that is (107 + 300) / 2 = 203.5
  // and (50 - 20) / 2 = 15.
  expect([child.x, child.y]).toEqual([203.5, 15])
  expect(from.children).toEqual([])
  // Both parents are active, so the move must not disable and enable the child on its way.
  expect(take()).toEqual([])
})

it.each(['add', 'moveTo'] as const)('becomes active or inactive with the new parent, after `%s`', way => {
  const put = (child: Node, parent: Node) => (way === 'add' ? parent.add(child) : child.moveTo(parent))
  const shown = new Node()
  const hidden = new Node({ active: false })
  root.add(shown)
  root.add(hidden)
  const child = probe('child')
  shown.add(child)
  take()
  put(child, hidden)
  expect([child.activeInTree, ...take()]).toEqual([false, 'disable child'])
  put(child, shown)
  expect([child.activeInTree, ...take()]).toEqual([true, 'enable child'])
})

it('sorts siblings by z, and then by the order in which they were added', () => {
  const [low, first, second] = [new Node({ z: -1 }), new Node(), new Node()]
  for (const node of [first, second, low]) root.add(node)
  // Gives, for each view from back to front, the index of its node among the children. [0, 1, 2]
  // therefore means that both orders agree.
  const drawn = () => root.view.children.map(view => root.children.findIndex(node => node.view === view))
  expect([root.children, drawn()]).toEqual([
    [low, first, second],
    [0, 1, 2],
  ])
  first.toFront()
  low.z = 5
  expect([root.children, drawn()]).toEqual([
    [second, first, low],
    [0, 1, 2],
  ])
})

it("y grows upwards, angles grow clockwise, and places are measured from the parent's anchor", () => {
  const parent = new Node({ width: 100, height: 40, anchor: [0, 1], x: 10, y: 20, angle: 90, scale: 2 })
  const child = new Node({ x: 5, y: 3 })
  root.add(parent)
  parent.add(child)
  const { x, y } = child.toWorld()
  // Scaled by 2, the child's place is (10, 6). A clockwise quarter turn makes it (6, -10), and the
  // parent's place (10, 20) brings it to (16, 10). Rounding removes the error of the rotation.
  expect([x, y].map(Math.round)).toEqual([16, 10])
  // `toEqual` tells -0 from 0, and negating a zero offset gives -0.
  expect(parent.box).toEqual({ x: -0, y: -0, width: 100, height: 40 })
})

it('destroys everything once and in order, even if it happens while the node hides', () => {
  const node = probe('node', { disable: self => self.node.destroy() }, [probe('child')])
  root.add(node)
  take()
  node.active = false
  node.destroy()
  // The destruction runs inside the hiding. It puts the child to sleep itself, and the outer pass
  // then finds nothing left to disable. The second `destroy` returns at once.
  expect(take()).toEqual(['disable node', 'disable child', 'destroy node', 'destroy child'])
})

it('an error in one view does not stop the others', () => {
  const fail = ({ name }: Probe) => {
    throw name
  }
  const acts = { load: fail, enable: fail, start: fail, disable: fail, destroy: fail }
  const faults = faultsDuring(() => {
    root.add(probe('bad', acts, [probe('good')]))
    loop.step(0.1)
    root.destroyChildren()
  })
  const whole = ['load', 'enable', 'start', 'update', 'disable', 'destroy']
  expect(take().filter(line => line.endsWith('good'))).toEqual(whole.map(moment => `${moment} good`))
  // One fault for each act. `update` has none, so five faults stand against the six moments of
  // `good`.
  expect(faults).toEqual(['bad', 'bad', 'bad', 'bad', 'bad'])
})

it('a destroyed node cannot be used again', () => {
  const text = label({ text: 'before' })
  const child = probe('child', {}, [text.node])
  const node = probe('node', {}, [child])
  root.add(node)
  const component = node.get(Probe)!
  const late = vi.fn()
  // Even without a delay it waits for the next step, and the node is destroyed before that.
  component.after(0, late)
  tween(node).to({ x: 100 }, 1).call(late)

  node.destroy()
  take()
  // `node` has lost its parent, but `child` still refers to `node`, so its changes of z and size
  // also reach a destroyed parent.
  for (const dead of [node, child]) {
    Object.assign(dead, { x: 1, y: 1, z: 4, scale: 2, scaleX: 1, angle: 9, opacity: 8, width: 7, active: false })
    dead.toFront()
    // A destroyed parent destroys what it is given, so this probe never loads.
    dead.add(probe('too late'))
    dead.attach(new Probe('too late'))
    root.add(dead)
    dead.moveTo(root)
    dead.destroy()
  }
  text.text = 'after'
  component.after(0, late)
  tween(node).call(late)
  // Two whole seconds would be enough for the timers and for the tween of one second, if any of
  // them were still running.
  loop.step(1)
  loop.step(1)
  expect(take()).toEqual([])
  expect(root.children).toEqual([])
  expect(late).not.toHaveBeenCalled()
})
