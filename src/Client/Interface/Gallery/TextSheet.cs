using SkiaSharp;

[assembly: Template<Quorzel.Interface.TextSheet>("Gallery/Texts")]

namespace Quorzel.Interface;

/// <summary>Texts as players type them, which <see cref="HarfBuzzText"/> shapes by itself.</summary>
sealed class TextSheet : ITemplate
{
    const float Width = 900;

    public static SceneObject Build() => Gallery.Sheet("Texts",
        Shown("Both", new() { Text = "مرحبًا Karim، اللعبة تبدأ الساعة 9:30 👍" }),
        Shown("Wrapped", new() { Text = "أهلًا وسهلًا بكم في نادينا، نلعب كل مساء بعد الثامنة، ومن يتأخر ينتظر الدور التالي", MaxWidth = Width, Alignment = TextAlignment.MiddleRight }),
        Shown("Cut", new() { Text = "We play every evening after eight, and whoever comes late waits for the next round with the others", MaxWidth = Width, MaxLines = 1 }),
        Shown("Link", new() { Text = "القواعد في www.quorzel.com/rules لمن يريد", RendersLinks = true, LinkColor = Theme.BrassLight }),
        Shown("Prize", new() { Text = "الجائزة 5000", FontSize = Theme.Display3.Size, IsBold = true, Gradient = [Theme.Ivory, Theme.BrassLight], OutlineColor = SKColors.Black, OutlineWidth = 3 }));

    static SceneObject Shown(string name, HarfBuzzText text)
    {
        text.Color = Theme.Ivory;
        return Gallery.Row(new SceneObject(name) { Components = { text, new Upright() } });
    }
}
