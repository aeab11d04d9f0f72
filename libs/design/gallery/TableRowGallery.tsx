import { Bell } from '../icons/Bell'
import { ChevronRightSmall } from '../icons/ChevronRightSmall'
import { InfoCircle } from '../icons/InfoCircle'
import { Layout } from '../layout'
import { TableRow } from '../table-row'
import { Specimens } from './Specimens'

const ignore = () => undefined

export const TableRowGallery = () => (
  <>
    <Specimens title="texts">
      <Layout flex>
        <TableRow>
          <TableRow.LeftLabel>Limit price</TableRow.LeftLabel>
          <TableRow.PrimaryText>64,250.10 USD</TableRow.PrimaryText>
        </TableRow>
        <TableRow>
          <TableRow.LeftCell icon={<InfoCircle size="xs" tone="neutral" />}>
            <TableRow.SecondaryText>Fee</TableRow.SecondaryText>
          </TableRow.LeftCell>
          <TableRow.RightCell>
            <TableRow.PrimaryText tone="positive">0.25%</TableRow.PrimaryText>
            <TableRow.SecondaryText>0.12 USD</TableRow.SecondaryText>
          </TableRow.RightCell>
        </TableRow>
        <TableRow>
          <TableRow.LeftCell>
            <TableRow.SecondaryText>Order type</TableRow.SecondaryText>
          </TableRow.LeftCell>
          <TableRow.RightCell>
            <TableRow.PrimaryText>Take profit limit, good till cancelled</TableRow.PrimaryText>
          </TableRow.RightCell>
        </TableRow>
      </Layout>
    </Specimens>
    <Specimens title="with an icon and a badge, as a whole a button; its right cell a button">
      <Layout flex>
        <TableRow icon={<TableRow.AssetIcon asset="XBT" />} onPress={ignore}>
          <TableRow.LeftCell>
            <TableRow.PrimaryText>Bitcoin in a long-term strategy</TableRow.PrimaryText>
          </TableRow.LeftCell>
          <TableRow.RightCell iconEnd={<ChevronRightSmall tone="neutral" />}>
            <TableRow.Badge text="Margin" />
          </TableRow.RightCell>
        </TableRow>
        <TableRow height={48}>
          <TableRow.LeftCell>
            <TableRow.SecondaryText>Price alert</TableRow.SecondaryText>
          </TableRow.LeftCell>
          <TableRow.RightCell iconStart={<Bell size="xs" />} onPress={ignore}>
            <TableRow.PrimaryText>65,000.00</TableRow.PrimaryText>
          </TableRow.RightCell>
        </TableRow>
      </Layout>
    </Specimens>
  </>
)
