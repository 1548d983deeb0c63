[assembly: AtLoad<Quorzel.TextFonts>]

namespace Quorzel;

/// <summary>Fonts by the paths that templates know them by. The first family that has a letter draws it.</summary>
abstract class TextFonts : IAtLoad
{
    public const string Arabic = "Fonts/DroidKufi-Regular";
    public const string Latin = "Fonts/Lato-Regular";

    static void IAtLoad.AtLoad()
    {
        Resources.Register(Arabic, new Font("DroidKufi-Regular", "Noto Sans Arabic", "Noto Sans", "DejaVu Sans"));
        Resources.Register(Latin, new Font("Lato-Regular", "Noto Sans", "Noto Sans Arabic", "DejaVu Sans"));
        // Links are blue by name, in a shade that can be read on dark panels.
        RichText.NameColor("blue", new(0xFF7FB8E8));
    }
}
