/*
 * Tests a `RecordList` on a real stage with a service that answers only when told to. Each test
 * moves the clock with `loop.step`, resolves requests by their index in `answers`, lets the
 * promises settle and then compares the visible texts.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import type { Answer } from '#core/net/answer'
import { standInForPopups } from '#core/popups/testing'
import { openStage, textsIn } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { moneyColumn, nameColumn } from './columns'
import { RecordList } from './RecordList'

interface Winner {
  name: string
  award: number
}

const ok = (name: string): Answer<Winner[]> => ({ ok: true, message: '', data: [{ name, award: 1_250_000 }] })

/** A service whose answers the test sends by hand. */
function service() {
  const answers: ((answer: Answer<Winner[]>) => void)[] = []
  const load = () => new Promise<Answer<Winner[]>>(resolve => answers.push(resolve))
  return { answers, load }
}

function open(load: () => Promise<Answer<Winner[]>>) {
  const list = new RecordList<Winner>({
    columns: [nameColumn(winner => winner.name), moneyColumn('Thắng', winner => winner.award)],
    load,
  })
  stage.root.add(list)
  return list
}

/**
 * A timeout runs after the promise callbacks that are already waiting, so the list has taken in
 * its answer by then.
 */
const settle = () => new Promise<void>(resolve => setTimeout(resolve))

beforeAll(() => openStage())
afterEach(() => stage.root.destroyChildren())

test('loads each time it appears, shows only the newest answer, and is empty when it is hidden', async () => {
  const { answers, load } = service()
  const list = open(load)
  // Longer than the list's pause of 0.2 seconds, so the first request goes out.
  loop.step(0.25)
  list.reload()
  expect(answers).toHaveLength(2)
  answers[1]!(ok('Mới'))
  // The older request is answered last, and must not replace the newer records.
  answers[0]!(ok('Cũ'))
  await settle()
  expect(textsIn(list.node)).toEqual(['mới', '1.250.000'])
  list.node.active = false
  list.node.active = true
  // Hiding emptied the list, and the next request still waits for the pause.
  expect(textsIn(list.node)).toEqual([])
  loop.step(0.25)
  expect(answers).toHaveLength(3)
})

test('a refusal shows a message and keeps the old records', async () => {
  const { answers, load } = service()
  const list = open(load)
  const told: string[] = []
  standInForPopups(told)
  loop.step(0.25)
  answers[0]!(ok('An'))
  await settle()
  list.reload()
  answers[1]!({ ok: false, code: -99, message: 'Hệ thống bận', data: [] })
  await settle()
  expect(told).toEqual(['Hệ thống bận'])
  expect(textsIn(list.node)).toEqual(['an', '1.250.000'])
})
