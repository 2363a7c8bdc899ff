import { column, stack } from '#engine/layout'
import type { Child } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

const panelSize = { width: 1156, height: 250 }
const legendWidth = 250
export const chartSize = { width: panelSize.width - legendWidth - 24, height: panelSize.height - 16 }

/** A chart with its explanation at the left. */
export const chartPanel = (title: string, legend: readonly Child[], chart: Child) =>
  stack(panelSize, [
    picture('well', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
    column({ gap: 10, width: legendWidth, pin: { left: 8 } }, [
      text(title, 'strong', { colour: colour.gold300 }),
      ...legend,
    ]),
    stack({ ...chartSize, pin: { right: 12 } }, [chart]),
  ])
