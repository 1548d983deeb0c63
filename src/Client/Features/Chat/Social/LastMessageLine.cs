using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The last message of a conversation on one line, behind the name of whoever wrote it. What doesn't fit is cut off.</summary>
sealed class LastMessageLine : Component
{
    const float Gap = 10;

    string sender = "", text = "";

    public required Label Sender { get; init; }

    public required Label Text { get; init; }

    public static SceneObject Build(TypeStyle type, SKColor color, SKColor senderColor)
    {
        var line = new LastMessageLine { Sender = type.Label(senderColor), Text = type.Label(color) };
        (line.Sender.Wraps, line.Text.Wraps) = (false, false);
        return new("LastMessage")
        {
            Components =
            {
                new HorizontalGroup { Spacing = Gap, Alignment = Alignment.MiddleLeft },
                new ReadingOrder(),
                new LayoutElement { MinWidth = 0, PreferredWidth = 0, FlexibleWidth = 1 },
                line,
            },
            Children =
            {
                new SceneObject("Sender") { Components = { line.Sender, new Upright() } },
                new SceneObject("Text") { Components = { line.Text, new Upright() } },
            },
        };
    }

    /// <param name="sender">Empty for what nobody has written.</param>
    /// <param name="text">As typed.</param>
    public void Show(string sender, string text)
    {
        (this.sender, this.text) = (sender, text.ReplaceLineEndings(" "));
        Fit();
    }

    protected override void WhenResized() => Fit();

    void Fit()
    {
        var room = Transform.Size.X;
        Sender.Object.SetActive(sender != "");
        if (sender != "")
        {
            // A long name leaves half of the line to what was said.
            RunTimeTextFixer.FixShortened(Sender, sender + ":", room / 2);
            room -= Sender.PreferredWidth + Gap;
        }
        RunTimeTextFixer.FixShortened(Text, text, room);
    }
}
