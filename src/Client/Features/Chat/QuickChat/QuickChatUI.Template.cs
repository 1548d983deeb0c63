using Quorzel.Interface;

[assembly: Template<Quorzel.QuickChatUI>("Chat/NewQuickChat")]
[assembly: Template<Quorzel.QuickChatUI.Older>("Chat/QuickChat")]

namespace Quorzel;

sealed partial class QuickChatUI : ITemplate
{
    const float SideWidth = 176,
        SmallestPhrase = 24,
        Margin = 20,
        CornerSize = 44;

    internal abstract class Older : ITemplate
    {
        public static SceneObject Build() => QuickChatUI.Build(isNewer: false);
    }

    public static SceneObject Build() => Build(isNewer: true);

    /// <summary>Wide tables are as low as short ones.</summary>
    static float Between(float atShort, float atTall) =>
        OurSceneManager.InLandScapeScene() ? atShort : TableLayout.Between(atShort, atTall);

    static float EmoteSize => Between(104, 150);

    static SceneObject Build(bool isNewer)
    {
        var emotes = new PageStrip("Emotes", 2 * Between(116, 172) + Theme.Space.BetweenTargets);
        var phrases = new PageStrip("Phrases", 3 * Between(76, 96) + 2 * Theme.Space.BetweenTargets);
        var next = new Tile("Next", "arrow-right") { Children = { emotes.Dots } };
        var mute = new Tile("Mute", "chat-mute") { Term = "ingame.quick_chat.mute" };
        foreach (var tile in (Tile[])[next, mute])
            (tile.Height, tile.IconSize, tile.Spacing, tile.Padding, tile.Type) = (0, Theme.IconSize.Small, 8, default, Theme.Caption2);
        var side = new Column("Side", Theme.Space.BetweenTargets)
        {
            Group = { ExpandsWidth = true, ExpandsHeight = true },
            Components =
            {
                new LayoutElement
                {
                    Width = SideWidth,
                    FlexibleWidth = 0,
                    LayoutPriority = 2,
                },
            },
            Children = { next, mute },
        };
        var panel = new Column("QuickChat", Margin)
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                Size = new(Theme.CanvasWidth, 0),
            },
            Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, Margin + 8, Margin),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = new(CornerSize, CornerSize, 0, 0),
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                    Shadow = Theme.Lifted,
                },
                new ContentFitter { Height = Fit.Preferred },
                new QuickChatUI
                {
                    Emotes = emotes,
                    Phrases = phrases,
                    NextButton = next,
                    MuteButton = mute,
                    IsNewer = isNewer,
                },
            },
            Children =
            {
                new Row("Upper", Theme.Space.BetweenTargets, Alignment.UpperLeft)
                {
                    Group = { ExpandsHeight = true },
                    Children = { emotes, side },
                },
                phrases,
            },
        };
        if (isNewer)
            panel.Children.Add(phrases.Dots);
        return panel;
    }
}
