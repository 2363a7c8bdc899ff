import { column, stack } from '#engine/layout'
import { type Child, everywhere } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

const panelSize = { width: 1156, height: 250 }
const legendWidth = 250
const edges = { x: 24, y: 16 }
export const chartSize = { width: panelSize.width - legendWidth - edges.x, height: panelSize.height - edges.y }
/** For a chart that has a page of its own. Otherwise a page has two charts. */
export const tallChartSize = { ...chartSize, height: 2 * panelSize.height + 10 - edges.y }

/** A chart with its explanation at the left. */
export const chartPanel = (title: string, legend: readonly Child[], chart: Child, size = chartSize) =>
  stack({ width: panelSize.width, height: size.height + edges.y }, [
    picture('well', { pin: everywhere }),
    column({ gap: 10, width: legendWidth, pin: { left: 8 } }, [
      text(title, 'strong', { colour: colour.gold300 }),
      ...legend,
    ]),
    stack({ ...size, pin: { right: 12 } }, [chart]),
  ])
