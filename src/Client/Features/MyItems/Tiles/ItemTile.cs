using System.Globalization;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.MyItems;

/// <summary>
/// The look of everything that the player owns: a picture, what it is, how long it lasts and how much of that is left.
/// Marks on the upper edge tell how many there are, which one is in use, and what is new.
/// </summary>
sealed class ItemTile : KitObject
{
    public const float Height = 344;

    const float PictureHeight = 150,
        MarkHeight = 52,
        Overhang = 6,
        SmallestName = 24;

    readonly Label count = Theme.Caption2.Label(Theme.Ivory);
    readonly SceneObject countMark,
        inUse;
    Surface look = Theme.Panel;

    public ItemTile(string name)
        : base(name)
    {
        Button.Target = Face;
        foreach (var line in (Label[])[Name, Duration, Timer])
            line.Wraps = false;
        (Name.LargestSize, Name.SmallestSize) = (Theme.Body2_Bold.Size, SmallestName);
        (Timer.LargestSize, Timer.SmallestSize) = (Theme.Caption2.Size, SmallestName);
        Components.Add(Face);
        Components.Add(Button);
        Components.Add(
            new VerticalGroup
            {
                Padding = new(Theme.Space.BetweenTargets),
                Spacing = 4,
                Alignment = Alignment.UpperCenter,
                ExpandsWidth = true,
            }
        );
        var picture = new SceneObject("Picture") { Components = { Picture, new Upright() } };
        picture.Transform.Fill();
        Children.Add(new("PicturePlace") { Components = { new LayoutElement { Height = PictureHeight } }, Children = { picture } });
        Children.Add(new Words("Name", Name) { Height = 48 });
        Children.Add(new Words("Duration", Duration) { Height = 42 });
        Children.Add(new Words("Timer", Timer) { Height = 42 });
        countMark = Mark(
            "Count",
            new RoundedImage { Color = Theme.Buttons.Blue.Top },
            new Words("Number", count) { Height = MarkHeight },
            atEnd: false
        );
        inUse = Mark("InUse", new RoundedImage { Color = Theme.Brass }, new Icon("check", Theme.Ink, 32), atEnd: true);
        Glow = Mark(
            "New",
            new RoundedImage { Color = Theme.Buttons.Red.Top },
            new Words("Word", Theme.Caption2, Theme.Ivory) { Term = "my_items.new" },
            atEnd: true
        );
        Theme.Panel.Cover(Face);
    }

    public RoundedImage Face { get; } = new() { Radius = Theme.Radius.Button };

    public Button Button { get; } = new() { Tints = ButtonFace.Tints };

    /// <summary>Unseen until there is something to show.</summary>
    public Image Picture { get; } =
        new()
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };

    public Label Name { get; } = Theme.Body2_Bold.Label(Theme.Ivory);

    public Label Duration { get; } = Theme.Caption2.Label(Theme.Mist);

    public Label Timer { get; } = Theme.Caption2.Label(Theme.Mist);

    /// <summary>Tells of something that the player has not looked at yet.</summary>
    public SceneObject Glow { get; }

    /// <param name="amount">One needs no number.</param>
    public void SetCount(int amount)
    {
        countMark.SetActive(amount > 1);
        count.Text = amount > 1 ? "x" + amount.ToString(CultureInfo.InvariantCulture) : "";
    }

    /// <param name="wasUsed">It was in use once, and no longer is.</param>
    public void SetUse(bool isActive, bool wasUsed)
    {
        inUse.SetActive(isActive);
        look = wasUsed ? Theme.Row : Theme.Panel;
        look.Cover(Face);
    }

    public void SetChosen(bool isChosen) => (isChosen ? Theme.ChosenRow : look).Cover(Face);

    /// <summary>Colours what lies behind the picture.</summary>
    public void SetRarity(string? rarity)
    {
        var place = Picture.Object.Parent!;
        if (place.Get<RoundedImage>() is null)
            place.Components.Add(new RoundedImage { Radius = Theme.Radius.Button / 2, TakesRays = false });
        (place.Get<ItemRarityGradient>() ?? place.Add(new ItemRarityGradient())).SetRarityGradient(CollectablesHelper.ToColor(rarity));
    }

    SceneObject Mark(string name, RoundedImage face, SceneObject content, bool atEnd)
    {
        var side = atEnd == I18n.IsCurrentLangRTL() ? 0 : 1;
        (face.Radius, face.OutlineColor, face.OutlineWidth, face.TakesRays) = (Corners.Pill, Theme.Night, 4, false);
        var mark = new SceneObject(name)
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(side, 1),
                AnchorMax = new(side, 1),
                Pivot = new(side, 1),
                AnchoredPosition = new(side == 0 ? -Overhang : Overhang, Overhang),
                Size = new(0, MarkHeight),
            },
            Components =
            {
                face,
                new LayoutElement { IgnoresLayout = true, MinWidth = MarkHeight },
                new HorizontalGroup { Padding = new(10, 0), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { content },
        };
        Children.Add(mark);
        return mark;
    }
}
