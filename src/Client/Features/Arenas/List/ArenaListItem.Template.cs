using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

sealed partial class ArenaListItem
{
    /// <summary>Of the whole card, and of one that leaves out the grand prize.</summary>
    public const float FullHeight = 488,
        CompactHeight = 300;

    const float Inset = 36,
        TitleWidth = 600,
        FeeHeight = 60,
        Halo = 8;
    const int Prizes = 3;

    public required SceneObject card { get; init; }
    public required TransparencyGroup fade { get; init; }
    public required LayoutElement room { get; init; }
    public required Button button { get; init; }
    public required RoundedImage primaryBackground { get; init; }
    public required RoundedImage secondaryBackground { get; init; }
    public required RoundedImage overlay { get; init; }

    /// <summary>Darkens the picture where texts stand.</summary>
    public required RoundedImage Veil { get; init; }
    public required HarfBuzzText title { get; init; }
    public required Label playersText { get; init; }
    public required Label roundsText { get; init; }
    public required Label timerText { get; init; }
    public required SceneObject timerContainer { get; init; }
    public required Label entryFeeText { get; init; }
    public required SceneObject joinedIndicator { get; init; }
    public required TransparencyGroup grandPrize { get; init; }
    public required ArenaListItemPrize[] grandPrizes { get; init; }

    /// <summary>All that is known of an arena, and what holds its place.</summary>
    public required SceneObject content { get; init; }
    public required SceneObject skeleton { get; init; }

    public static SceneObject Build()
    {
        var (players, rounds, timer, fee) = (
            Theme.Body1.Label(Theme.Ivory),
            Theme.Body1.Label(Theme.Ivory),
            Theme.Body1.Label(Theme.BrassLight),
            Theme.Title3.Label(Theme.Ink)
        );
        var time = Row("Timer", new Icon("timer", Theme.Brass), Text(timer));
        time.ActiveSelf = false;
        var title = new HarfBuzzText
        {
            FontSize = Theme.Headline1.Size,
            IsBold = true,
            Color = Theme.BrassLight,
            MaxWidth = TitleWidth,
            MaxLines = 1,
            ShadowWidth = Halo,
            TakesRays = false,
        };
        var price = new SceneObject("EntryFee")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(0, 1),
                Pivot = new(0, 0),
                AnchoredPosition = new(Inset, -CompactHeight + Theme.Space.BetweenBlocks),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.BrassLight,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup
                {
                    Padding = new(Theme.Space.BetweenBlocks, 8),
                    Spacing = 12,
                    Alignment = Alignment.MiddleCenter,
                },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children =
            {
                Text(Theme.Body2.Label(Theme.Ink), "zirovav.entry_fee"),
                Text(fee),
                new Icon("coin", Theme.Ink, Theme.IconSize.Small),
            },
        };
        price.Transform.Size = new(0, FeeHeight);
        var joined = new SceneObject("Joined")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = Vector2.One,
                AnchorMax = Vector2.One,
                Pivot = Vector2.One,
                AnchoredPosition = new(-Theme.Space.BetweenBlocks),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Green.Top,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup { Padding = new(Theme.Space.BetweenBlocks, 8), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { Text(Theme.Body2_Bold.Label(Theme.Ivory), "zirovav.joined") },
        };
        var (slots, cover) = (
            Enumerable.Range(0, Prizes).Select(_ => ArenaListItemPrize.Build()).ToArray(),
            new RoundedImage { Color = SKColors.White.WithAlpha(0), TakesRays = false }
        );
        var row = Row("Slots", slots);
        var prize = new SceneObject("GrandPrize")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                AnchoredPosition = new(0, -CompactHeight),
                SizeDelta = new(0, FullHeight - CompactHeight),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night.WithAlpha(150),
                    Radius = new(0, 0, Theme.Radius.Panel, Theme.Radius.Panel),
                    TakesRays = false,
                },
                new TransparencyGroup(),
                new VerticalGroup
                {
                    Padding = new(Inset, Inset, 12, 16),
                    Spacing = 4,
                    Alignment = Alignment.UpperLeft,
                },
            },
            Children = { Text(Theme.Caption1.Label(Theme.Mist), "zirovav.grand_prize"), row },
        };
        var (primary, secondary) = (
            new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
            new RoundedImage
            {
                Color = SKColors.Transparent,
                Radius = Theme.Radius.Panel,
                TakesRays = false,
            }
        );
        var veil = new RoundedImage
        {
            Gradient = new([Theme.Night.WithAlpha(200), Theme.Night.WithAlpha(0)], 0, [0, 0.75f]),
            TakesRays = false,
        };
        var facts = new SceneObject("Facts")
        {
            Components =
            {
                new VerticalGroup
                {
                    Padding = new(Inset, Inset, 20, 0),
                    Spacing = 4,
                    Alignment = Alignment.UpperLeft,
                },
            },
            Children =
            {
                new SceneObject("Title") { Components = { title, new Upright() } },
                Row(
                    "Size",
                    new Icon("seat", Theme.Brass),
                    Text(players),
                    new SceneObject("Gap") { Components = { new LayoutElement { PreferredWidth = 12 } } },
                    new Icon("deck", Theme.Brass),
                    Text(rounds)
                ),
                time,
            },
        };
        var (content, skeleton) = (
            new Filling("Content")
            {
                Children =
                {
                    new Filling("Secondary", secondary),
                    OnTop("Cover", cover),
                    OnTop("Veil", veil),
                    OnTop(facts),
                    price,
                    joined,
                    prize,
                },
            },
            Skeleton()
        );
        var button = new Button { Target = primary, Tints = ButtonFace.Tints };
        var card = new Filling("Card", primary, new RectangleMask(), button, new ReadingSpace { TurnsTexts = false })
        {
            Children =
            {
                content,
                skeleton,
                new Filling(
                    "Rim",
                    new RoundedImage
                    {
                        IsHollow = true,
                        OutlineColor = Theme.Line,
                        OutlineWidth = Theme.Hairline,
                        Radius = Theme.Radius.Panel,
                        TakesRays = false,
                    }
                ),
            },
        };
        var item = new ArenaListItem
        {
            card = card,
            fade = new(),
            room = new(),
            button = button,
            primaryBackground = primary,
            secondaryBackground = secondary,
            overlay = cover,
            Veil = veil,
            title = title,
            playersText = players,
            roundsText = rounds,
            timerText = timer,
            timerContainer = time,
            entryFeeText = fee,
            joinedIndicator = joined,
            grandPrize = prize.Get<TransparencyGroup>()!,
            grandPrizes = [.. slots.Select(slot => slot.Get<ArenaListItemPrize>()!)],
            content = content,
            skeleton = skeleton,
        };
        button.Clicked.Add(item.OnClick);
        var holder = new SceneObject("Arena")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                SizeDelta = default,
            },
            Components = { item, item.fade, item.room },
            Children = { card },
        };
        item.Height = FullHeight;
        return holder;
    }

    static SceneObject Skeleton()
    {
        var bars = new Filling("Skeleton") { Object = { ActiveSelf = false } };
        foreach (
            var (x, y, width, height) in new[]
            {
                (Inset, 32f, 420f, 52f),
                (Inset, 108f, 280f, 40f),
                (Inset, 216f, 300f, FeeHeight),
                (Inset, 336f, 200f, 32f),
                (Inset, 388f, 560f, 76f),
            }
        )
        {
            bars.Children.Add(
                new("Bar")
                {
                    Transform =
                    {
                        AnchorMin = new(0, 1),
                        AnchorMax = new(0, 1),
                        Pivot = new(0, 1),
                        AnchoredPosition = new(x, -y),
                        Size = new(width, height),
                    },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Line,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                        new SkeletonLoading(),
                    },
                }
            );
        }
        return bars;
    }

    static SceneObject Text(Label label, string? term = null)
    {
        label.Wraps = false;
        var text = new Words("Text", label);
        if (term is not null)
            text.Components.Add(new LocalizedText { Term = term });
        return text;
    }

    static SceneObject Row(string name, params ReadOnlySpan<SceneObject> items)
    {
        var row = new SceneObject(name)
        {
            Components =
            {
                new HorizontalGroup { Spacing = 12, Alignment = Alignment.MiddleLeft },
            },
        };
        foreach (var item in items)
            row.Children.Add(item);
        return row;
    }

    /// <summary>What the compact card shows, too.</summary>
    static SceneObject OnTop(SceneObject part)
    {
        (part.Transform.AnchorMin, part.Transform.AnchorMax, part.Transform.Pivot, part.Transform.SizeDelta) = (
            new(0, 1),
            new(1, 1),
            new(0.5f, 1),
            new(0, CompactHeight)
        );
        return part;
    }

    static SceneObject OnTop(string name, Graphic graphic) => OnTop(new SceneObject(name) { Components = { graphic } });
}
