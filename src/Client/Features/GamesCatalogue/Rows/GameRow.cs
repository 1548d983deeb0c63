using Quorzel.Interface;

namespace Quorzel;

/// <summary>The look of a game in a list: its icon, its name and what else is to be said of it.</summary>
sealed class GameRow : ListRow
{
    public const float RowHeight = TwoLines,
        IconSize = 112;

    public GameRow(string name, Surface surface)
        : base(name)
    {
        Surface = surface;
        Radius = Theme.Radius.Panel;
        Height = RowHeight;
        Object.Get<HorizontalGroup>()!.Padding = new(Theme.Space.BetweenTargets, 0);
        Start = new Artwork("Icon", Icon, IconSize);
        Title.Object.Components.Add(Name);
    }

    public new Image Icon { get; } = new() { TakesRays = false };

    public LocalizedText Name { get; } = new();

    public StarButton AddStar()
    {
        var star = new StarButton();
        End.Add(star);
        return star;
    }
}
