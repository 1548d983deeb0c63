namespace Quorzel.Interface;

/// <summary>The heading of a part of a list, with a count beside it: `new SectionHeader("Requests") { Term = "sidepanel.clubs" }`.</summary>
sealed class SectionHeader : KitObject
{
    public const float Height = 100;

    public SectionHeader(string name)
        : base(name)
    {
        Transform.Size = new(0, Height);
        Components.Add(new LayoutElement { Height = Height });
        Components.Add(new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft });
        Components.Add(new ReadingOrder());
        Children.Add(new Words("Title", Title));
        Children.Add(new Words("Count", Count));
        Children.Add(new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } });
    }

    public Label Title { get; } = Theme.Title1.Label(Theme.BrassLight);

    /// <summary>What stands where reading ends.</summary>
    public ChildList End => Children;

    /// <summary>How many there are, or nothing.</summary>
    public Label Count { get; } = Theme.Body2.Label(Theme.Mist);

    public string Term
    {
        set => Title.Object.Components.Add(new LocalizedText { Term = value });
    }
}
