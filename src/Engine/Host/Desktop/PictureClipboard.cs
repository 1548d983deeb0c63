using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>Pictures on the system's clipboard. The system asks for them when somebody pastes.</summary>
static unsafe class PictureClipboard
{
    const int Headers = 54,
        BeforePixels = 14,
        PixelBytes = 4;

    public static void Put(byte[] png)
    {
        // Windows knows no other.
        var isBitmap = OperatingSystem.IsWindows();
        var content = isBitmap ? ToBitmap(png) : png;
        fixed (byte* name = isBitmap ? "image/bmp\0"u8 : "image/png\0"u8)
        {
            var names = stackalloc byte*[] { name };
            if (!SDL_SetClipboardData(&Give, &Forget, GCHandle.ToIntPtr(GCHandle.Alloc(content, GCHandleType.Pinned)), names, 1))
                Log.Warning($"The picture cannot be copied: {SDL_GetError()}");
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static nint Give(nint copied, byte* kind, nuint* size)
    {
        var content = GCHandle.FromIntPtr(copied);
        *size = (nuint)((byte[])content.Target!).Length;
        return content.AddrOfPinnedObject();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Forget(nint copied) => GCHandle.FromIntPtr(copied).Free();

    static SKBitmap Decode(byte[] png)
    {
        var header = SKBitmap.DecodeBounds(png);
        return SKBitmap.Decode(png, new SKImageInfo(header.Width, header.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
    }

    static byte[] ToBitmap(byte[] png)
    {
        using var picture = Decode(png);
        var size = picture.Width * picture.Height * PixelBytes;
        var file = new byte[Headers + size];
        using var writer = new BinaryWriter(new MemoryStream(file));
        writer.Write("BM"u8);
        foreach (var number in (int[])[file.Length, 0, Headers, Headers - BeforePixels, picture.Width, picture.Height])
            writer.Write(number);
        writer.Write((short)1);
        writer.Write((short)(8 * PixelBytes));
        foreach (var number in (int[])[0, size, 0, 0, 0, 0])
            writer.Write(number);
        // The lowest row comes first.
        for (var y = picture.Height - 1; y >= 0; y--)
            writer.Write(picture.GetPixelSpan().Slice(y * picture.RowBytes, picture.Width * PixelBytes));
        return file;
    }
}
