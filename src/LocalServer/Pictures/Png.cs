using System.Buffers.Binary;
using System.IO.Compression;

namespace Quorzel.LocalServer.Pictures;

/// <summary>Writes pictures of 24 bits, or of 32 where something shines through.</summary>
static class Png
{
    static readonly uint[] CrcTable = [.. Enumerable.Range(0, 256).Select(CrcOfByte)];

    /// <param name="opacityAt">None for a picture that covers everything.</param>
    public static byte[] Encode(int width, int height, Func<int, int, Colour> colourAt, Func<int, int, double>? opacityAt = null)
    {
        var rows = new byte[height * (width * (opacityAt is null ? 3 : 4) + 1)];
        var next = 0;
        for (var y = 0; y < height; y++)
        {
            rows[next++] = 0;
            for (var x = 0; x < width; x++)
            {
                var colour = colourAt(x, y);
                rows[next++] = colour.Red;
                rows[next++] = colour.Green;
                rows[next++] = colour.Blue;
                if (opacityAt is not null)
                    rows[next++] = (byte)Math.Round(opacityAt(x, y) * 255);
            }
        }

        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        (header[8], header[9]) = (8, (byte)(opacityAt is null ? 2 : 6));

        using var file = new MemoryStream();
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]);
        WriteChunk(file, "IHDR"u8, header);
        WriteChunk(file, "IDAT"u8, Compress(rows));
        WriteChunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    static byte[] Compress(byte[] rows)
    {
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest))
            zlib.Write(rows);
        return packed.ToArray();
    }

    static void WriteChunk(Stream file, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> content)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        file.Write(kind);
        file.Write(content);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Crc(Crc(uint.MaxValue, kind), content));
        file.Write(number);
    }

    static uint Crc(uint crc, ReadOnlySpan<byte> content)
    {
        foreach (var part in content)
            crc = CrcTable[(byte)(crc ^ part)] ^ (crc >> 8);
        return crc;
    }

    static uint CrcOfByte(int value)
    {
        var crc = (uint)value;
        for (var bit = 0; bit < 8; bit++)
            crc = (crc & 1) != 0 ? 0xEDB88320 ^ (crc >> 1) : crc >> 1;
        return crc;
    }
}
