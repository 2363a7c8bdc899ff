import { randomInt, randomUUID } from 'node:crypto'
import { captchaPicture } from './captchaPicture'

const kept = 200

export class Captchas {
  private readonly texts = new Map<string, string>()

  /** The picture is a PNG in base64, with line breaks. */
  create(): { id: string; picture: string } {
    const id = randomUUID()
    const text = String(randomInt(1000, 10_000))
    this.texts.set(id, text)
    if (this.texts.size > kept) this.texts.delete(this.texts.keys().next().value!)
    const picture = captchaPicture(text).toString('base64')
    return { id, picture: picture.replace(/.{76}/g, '$&\r\n') }
  }

  /** Returns whether the answer was right. After that the captcha cannot be used again. */
  use(id: string, typed: string): boolean {
    const text = this.texts.get(id)
    this.texts.delete(id)
    return text !== undefined && text === typed.trim()
  }

  /** The digits in the picture. Without an id, those of the newest captcha. */
  text(id = [...this.texts.keys()].at(-1) ?? ''): string | undefined {
    return this.texts.get(id)
  }
}
