using System.Globalization;

namespace Quorzel;

public static class TweenTextExtension
{
    /// <summary>Counts in a text from one number to another.</summary>
    /// <param name="convertor">Writes a number; plain digits if not given.</param>
    public static Tween DOTextInt(
        this TextLabel text,
        int initialValue,
        int finalValue,
        double duration,
        Func<int, string>? convertor = null
    )
    {
        convertor ??= static number => number.ToString(CultureInfo.InvariantCulture);
        return Tweens.To(
            text,
            _ => initialValue,
            (label, value) => label.Text = convertor(value),
            finalValue,
            duration,
            static (from, to, share) => share >= 1 ? to : (int)Math.Round(from + ((double)to - from) * share)
        );
    }
}
