using System.Globalization;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The last message of a conversation on one line, behind the name of whoever wrote it. What doesn't fit is cut off.</summary>
sealed class LastMessageLine : Component
{
    /// <summary>More of a name would leave no room for what was said.</summary>
    const int LongestName = 12;

    public required HarfBuzzText Label { get; init; }

    public static SceneObject Build(TypeStyle type, SKColor color)
    {
        var label = new HarfBuzzText
        {
            FontSize = type.Size,
            IsBold = type.Bold,
            Color = color,
            MaxLines = 1,
            TakesRays = false,
        };
        return new Row("LastMessage")
        {
            Width = 0,
            Grows = true,
            Components = { new LastMessageLine { Label = label } },
            Children = { new SceneObject("Text") { Components = { label, new Upright() } } },
        };
    }

    /// <param name="sender">Empty for what nobody has written.</param>
    /// <param name="text">As typed.</param>
    public void Show(string sender, string text)
    {
        var name = new StringInfo(sender);
        if (name.LengthInTextElements > LongestName)
            sender = name.SubstringByTextElements(0, LongestName) + "…";
        Label.Text = (sender == "" ? text : $"{sender}: {text}").ReplaceLineEndings(" ");
        // Before words in the other script, a name stands where the player begins to read.
        Label.BeginsAtRight =
            RunTimeTextFixer.IsEnglishWord(sender) == RunTimeTextFixer.IsEnglishWord(text) ? null : I18n.IsCurrentLangRTL();
    }

    protected override void WhenResized() => Label.MaxWidth = Transform.Size.X;
}
