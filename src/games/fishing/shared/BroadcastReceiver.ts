/** Messages between the fishing game and the portal. They carry no data: who gets one reads the shared records. */
export const Broadcast = {
  USER_UPDATE_COIN: 'USER_UPDATE_COIN',
  ON_AUDIO_CHANGED: 'ON_AUDIO_CHANGED',
  USER_LOGOUT: 'USER_LOGOUT',
} as const

interface Listener {
  action: string
  callback: (data: unknown) => void
  target: { readonly alive: boolean }
}

/** Calls the listeners of an action in the order in which they were added. Listeners of destroyed views are removed. */
class Receiver {
  private listeners: Listener[] = []

  register(action: string, callback: (data: unknown) => void, target: Listener['target']) {
    this.listeners = [...this.living(), { action, callback, target }]
  }

  unRegisterByAction(action: string) {
    this.listeners = this.listeners.filter(listener => listener.action !== action)
  }

  unRegisterByTarget(target: Listener['target']) {
    this.listeners = this.listeners.filter(listener => listener.target !== target)
  }

  send(action: string, data: unknown = null) {
    this.listeners = this.living()
    for (const listener of this.listeners)
      if (listener.action === action && listener.target.alive) listener.callback(data)
  }

  private living() {
    return this.listeners.filter(listener => listener.target.alive)
  }
}

export const BroadcastReceiver = new Receiver()
