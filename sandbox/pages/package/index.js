// A sample package, in place of another maker's: a loading scene and then a table. It knows the client only by the
// global names below.
const { __BundleManager: bundles, __DelegateHandler: client, _PTMoneyChangeEvent: money } = globalThis

const style = `
  section.table { display: grid; place-content: center; gap: 18px; height: 100%; text-align: center;
    font: 600 20px/1.5 system-ui, sans-serif; color: #fff8e8; background: radial-gradient(#17755a, #06302f) }
  section.table h1 { margin: 0; font-size: 44px }
  section.table button { font: inherit; padding: 14px 30px; border: 0; border-radius: 18px; cursor: pointer }`

/**
 * Returns the new element, because `appendChild` gives back its child. The props are set as DOM
 * properties and not as attributes, hence `className` and `onclick`.
 */
const make = (parent, tag, text, props = {}) =>
  parent.appendChild(Object.assign(document.createElement(tag), { textContent: text, ...props }))

class Loading {
  open(element) {
    make(element, 'style', style)
    this.room = make(element, 'section', '', { className: 'table' })
    this.title = make(this.room, 'h1', 'Đang vào bàn...')
  }

  /**
   * Answers a lookup in two steps: `find('Canvas').get('PTLoadingScene')` gives this object.
   * Another node or component name gives null.
   */
  find(name) {
    return name === 'Canvas' ? { get: component => (component === 'PTLoadingScene' ? this : null) } : null
  }

  /**
   * Calls `done` only after the table has replaced the loading title. If the texts fail to load,
   * the error is thrown and `done` is not called.
   */
  startLoad(record, done) {
    bundles.loadResourceType('table', 'texts.json', 'json', (error, texts) => {
      if (error) throw error
      this.showTable(record, texts)
      done()
    })
  }

  showTable({ gameID, username, token }, texts) {
    this.title.textContent = `${texts.title} ${gameID}`
    make(this.room, 'p', `${texts.player}: ${username}`, { title: `token ${token}` })
    const amount = make(this.room, 'output', '0')
    // The last argument marks the listener as belonging to this scene. `close` passes the same
    // object to remove it, so the two must stay in step.
    money.on(value => (amount.value = String(value)), null, this)
    make(this.room, 'button', texts.win, { onclick: () => money.raiseMoneyChanged(money.getCurrentMoney() + 1000) })
    make(this.room, 'button', texts.leave, { onclick: () => client.gI().jumpToLobby() })
  }

  close() {
    money.offByContext(this)
  }
}

export const scenes = { PTLoadingScene: { create: () => new Loading() } }
