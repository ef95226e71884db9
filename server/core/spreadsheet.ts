import type { FastifyReply } from 'fastify';

const escaped = (value: string | number) =>
  String(value).replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Sends rows as a file that opens in a spreadsheet: one table of a web page will do. */
export function sendSpreadsheet(
  reply: FastifyReply,
  name: string,
  rows: (string | number)[][],
): FastifyReply {
  const cells = rows.map((row) => `<tr>${row.map((cell) => `<td>${escaped(cell)}`).join('')}`);
  return reply
    .header('content-disposition', `attachment; filename="${name}.xls"`)
    .type('application/vnd.ms-excel')
    .send(`<meta charset="utf-8"><table>${cells.join('')}</table>`);
}
