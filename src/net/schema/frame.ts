/**
 * Frames: one a WebSocket message, all integers unsigned and little-endian.
 *
 * | from the client: offset, bytes | | from the server: offset, bytes | |
 * |---|---|---|---|
 * | 0, 4 | 777 | 0, 12 | not read |
 * | 4, 4 | body length + 4 | 12, 2 | message id |
 * | 8, 2 | 33 | 14 | body |
 * | 10, 2 | 44 | | |
 * | 12, 4 | sequence number | | |
 * | 16, 2 | message id | | |
 * | 18 | body | | |
 */
export const ClientFrame = { Mark: 777, Mark1: 33, Mark2: 44, LengthAt: 4, IdAt: 16, BodyAt: 18 } as const;
export const ServerFrame = { IdAt: 12, BodyAt: 14 } as const;
/** What the length field counts beside the body. */
export const LengthExtra = 4;
