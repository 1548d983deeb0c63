using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Shared.UI.Chat;

/// <summary>
/// What every message has around its content: the day, the author, a bubble and the time. A row is built from it:
/// `new MessageFrame("Text") { Content = { text } }`, with its <see cref="BaseChatMessage"/> among the components.
/// </summary>
sealed class MessageFrame : KitObject
{
    public const float Picture = 80, WidestText = 620, WidestCard = 812;

    const float Margin = 36, Gap = 16, Inset = 28, InsetBelow = 20, TimeGap = 24, Round = 28, Sharp = 8, BeforeGroup = 24;

    static readonly SKColor ownPaper = new(0xFFF0EACB);

    readonly VerticalGroup rows = new() { ExpandsWidth = true, Spacing = Gap };
    readonly HorizontalGroup sides = new() { Spacing = Gap };
    readonly VerticalGroup column = new() { Spacing = 4 }, inside = new() { Spacing = 8, ExpandsWidth = true };
    readonly LayoutElement timeRoom = new();
    readonly SceneObject place, content = new("Content") { Components = { new VerticalGroup { Spacing = 12, ExpandsWidth = true } } };

    public MessageFrame(string name) : base(name)
    {
        TimeText = Theme.Caption2.Label(Theme.Light.SecondaryText);
        TimeText.Wraps = false;
        place = new("AvatarPlace") { Components = { new LayoutElement { MinWidth = Picture, PreferredWidth = Picture, PreferredHeight = Picture } }, Children = { Avatar } };
        Bubble = new("Bubble")
        {
            Components = { Paper, inside, new LayoutElement { FlexibleWidth = 0 }, Press },
            Children = { content, new SceneObject("Deleted") { ActiveSelf = false, Components = { Deleted } }, new SceneObject("Time") { Components = { TimeText, timeRoom } } },
        };
        Day = MakeDay(DayText);
        Selection = new("Selection") { ActiveSelf = false };
        Transform.Size = new(0, 100);
        Components.Add(rows);
        Components.Add(new ContentFitter { Height = Fit.Preferred });
        Children.Add(Day);
        Children.Add(new SceneObject("Line")
        {
            Components = { new HorizontalGroup { Spacing = Gap } },
            Children =
            {
                Selection,
                new SceneObject("Sides")
                {
                    Components = { sides, new LayoutElement { FlexibleWidth = 1 } },
                    Children = { place, new SceneObject("Column") { Components = { column }, Children = { Login, Bubble } } },
                },
            },
        });
    }

    public ChildList Content => content.Children;

    public SceneObject Bubble { get; }

    public ChatBubble Press { get; } = new();

    public PlayerPicture Avatar { get; } = new(Picture);

    public PlayerName Login { get; } = new(Theme.Body2_Bold);

    public SceneObject Day { get; }

    public Label DayText { get; } = Theme.Caption2.Label(Theme.Mist);

    public Label TimeText { get; }

    /// <summary>Room for the mark of a message that is chosen to be deleted.</summary>
    public SceneObject Selection { get; }

    public HarfBuzzText Deleted { get; } = Words(Theme.Body2, Theme.Light.SecondaryText);

    /// <summary>Off for what stands on the floor itself.</summary>
    public bool HasPaper
    {
        set
        {
            Paper.IsHollow = !value;
            (TimeText.Color, inside.Padding) = (value ? Theme.Light.SecondaryText : Theme.Mist, value ? inside.Padding : default);
            hasPaper = value;
        }
    }

    RoundedImage Paper { get; } = new() { Color = Theme.CardPaper, Radius = Round };

    bool hasPaper = true;

    /// <summary>Text as players have typed it.</summary>
    public static HarfBuzzText Words(TypeStyle type, SKColor color) =>
        new() { FontSize = type.Size, IsBold = type.Bold, Color = color, MaxWidth = WidestText, Alignment = TextAlignment.TopLeft, LinkColor = Theme.Light.Title, TakesRays = false };

    /// <summary>Puts everything to the side of its author, whatever the language.</summary>
    /// <param name="startsGroup">Others continue what the same author has written above.</param>
    public void TakeSide(bool isMine, bool startsGroup)
    {
        sides.IsReversed = isMine;
        sides.Alignment = column.Alignment = isMine ? Alignment.UpperRight : Alignment.UpperLeft;
        rows.Padding = new(Margin, Margin, startsGroup ? BeforeGroup : 0, 0);
        Paper.Color = isMine ? ownPaper : Theme.CardPaper;
        Paper.OutlineColor = Theme.Brass;
        Paper.OutlineWidth = isMine && hasPaper ? Theme.Hairline : 0;
        var first = startsGroup ? Sharp : Round;
        Paper.Radius = isMine ? new(Round, first, Round, Round) : new(first, Round, Round, Round);
    }

    /// <summary>The time stands where reading ends, beside a short text or below everything else.</summary>
    public void PlaceTime(bool isBeside, bool isAtRight)
    {
        var room = isBeside ? TimeText.PreferredWidth + TimeGap : 0;
        if (hasPaper)
            inside.Padding = new(Inset + (isAtRight ? 0 : room), Inset + (isAtRight ? room : 0), InsetBelow, InsetBelow);
        timeRoom.IgnoresLayout = isBeside;
        TimeText.Alignment = isAtRight ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;
        if (!isBeside)
            return;
        var (place, side) = (TimeText.Transform, isAtRight ? 1 : 0);
        place.AnchorMin = place.AnchorMax = place.Pivot = new(side, 0.5f);
        place.Size = new(TimeText.PreferredWidth, TimeText.PreferredHeight);
        place.AnchoredPosition = new(isAtRight ? -Inset : Inset, 0);
    }

    public void ShowDeleted(string? text)
    {
        content.SetActive(text is null);
        Deleted.Object.SetActive(text is not null);
        Deleted.Text = text ?? "";
    }

    public bool FitsBesideTime(HarfBuzzText text) => text.PreferredWidth + TimeGap + TimeText.PreferredWidth <= WidestText && text.PreferredHeight < 2 * text.FontSize;

    static SceneObject MakeDay(Label text) => new("Day")
    {
        Components = { new HorizontalGroup { Spacing = 40, Alignment = Alignment.MiddleCenter } },
        Children =
        {
            Hairline(),
            new SceneObject("Pill")
            {
                Components = { new RoundedImage { Color = Theme.Dusk, Radius = Corners.Pill, TakesRays = false }, new HorizontalGroup { Padding = new(24, 8) } },
                Children = { new SceneObject("Text") { Components = { text } } },
            },
            Hairline(),
        },
    };

    static SceneObject Hairline() => new("Line")
    {
        Components = { new Image { Color = Theme.Line, TakesRays = false }, new LayoutElement { PreferredHeight = Theme.Hairline, FlexibleWidth = 1 } },
    };
}
