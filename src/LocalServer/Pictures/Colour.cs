namespace Quorzel.LocalServer.Pictures;

readonly record struct Colour(byte Red, byte Green, byte Blue)
{
    public static Colour Of(uint rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    /// <summary>This colour with some of the other in it; 0 leaves it alone, 1 replaces it.</summary>
    public Colour Mix(Colour other, double share)
    {
        share = Math.Clamp(share, 0, 1);
        return new(Mix(Red, other.Red, share), Mix(Green, other.Green, share), Mix(Blue, other.Blue, share));
    }

    static byte Mix(byte from, byte to, double share) => (byte)Math.Round(from + (to - from) * share);
}
