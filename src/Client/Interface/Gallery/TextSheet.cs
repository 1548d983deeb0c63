using SkiaSharp;

[assembly: Template<Quorzel.Interface.TextSheet>("Gallery/Texts")]

namespace Quorzel.Interface;

/// <summary>Texts as players type them, which <see cref="HarfBuzzText"/> shapes by itself.</summary>
sealed class TextSheet : ITemplate
{
    const float Width = 900;
    const string Long = "We play every evening after eight, and whoever comes late waits for the next round with the others";

    public static SceneObject Build() =>
        Gallery.Sheet(
            "Texts",
            Shown("Both", new() { Text = "مرحبًا Karim، اللعبة تبدأ الساعة 9:30 👍" }),
            Shown(
                "Wrapped",
                new()
                {
                    Text = "أهلًا وسهلًا بكم في نادينا، نلعب كل مساء بعد الثامنة، ومن يتأخر ينتظر الدور التالي",
                    MaxWidth = Width,
                    Alignment = TextAlignment.MiddleRight,
                }
            ),
            Shown(
                "Cut",
                new()
                {
                    Text = Long,
                    MaxWidth = Width,
                    MaxLines = 1,
                }
            ),
            Shown(
                "Link",
                new()
                {
                    Text = "القواعد في www.quorzel.com/rules لمن يريد",
                    RendersLinks = true,
                    LinkColor = Theme.BrassLight,
                }
            ),
            Shown(
                "Prize",
                new()
                {
                    Text = "الجائزة 5000",
                    FontSize = Theme.Display3.Size,
                    IsBold = true,
                    Gradient = [Theme.Ivory, Theme.BrassLight],
                    OutlineColor = SKColors.Black,
                    OutlineWidth = 3,
                }
            ),
            Twice("Shadow", () => new()
                {
                    FontSize = Theme.Display3.Size,
                    IsBold = true,
                    ShadowColor = SKColors.Black,
                    ShadowWidth = 8,
                    ShadowOffset = new(4, 6),
                }),
            Twice("Glow", () => new()
                {
                    FontSize = Theme.Display3.Size,
                    IsBold = true,
                    InnerGlowWidth = 6,
                    InnerGlowColor = Theme.Brass,
                }),
            Twice("Italic", () => new() { IsItalic = true, Underline = UnderlineStyle.Gapped }),
            Twice("Struck", () => new() { IsStruckThrough = true, LetterSpacing = 6 }),
            Twice("Behind", () => new() { BackgroundColor = Theme.Line, Underline = UnderlineStyle.Converted }),
            Shown(
                "High",
                new()
                {
                    Text = Long,
                    MaxWidth = Width,
                    MaxHeight = 200,
                    LineHeight = 1.5f,
                    Alignment = TextAlignment.MiddleLeft,
                }
            ),
            Copied()
        );

    static SceneObject Twice(string name, Func<HarfBuzzText> made)
    {
        var (english, arabic) = (made(), made());
        (english.Text, arabic.Text) = ("Playing again", "نلعب من جديد");
        (english.Color, arabic.Color) = (Theme.Ivory, Theme.Ivory);
        return Gallery.Row(
            new SceneObject(name) { Components = { english, new Upright() } },
            new SceneObject(name + "Arabic") { Components = { arabic, new Upright() } }
        );
    }

    /// <summary>What is typed on the left stands on the right as well.</summary>
    static SceneObject Copied()
    {
        var copy = new SceneObject("Copy")
        {
            Components =
            {
                new HarfBuzzText
                {
                    Color = Theme.BrassLight,
                    IsBold = true,
                    TakesRays = false,
                },
                new Upright(),
            },
        };
        copy.Transform.Fill();
        var field = new InputField("Copied") { Components = { new InputFieldTextCopyHarfBuzz() }, Children = { copy } };
        field.Component.Text = "Karim كريم";
        return field;
    }

    static SceneObject Shown(string name, HarfBuzzText text)
    {
        text.Color = Theme.Ivory;
        return Gallery.Row(new SceneObject(name) { Components = { text, new Upright() } });
    }
}
