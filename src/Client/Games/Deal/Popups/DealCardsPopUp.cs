using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A popup with cards to choose from, or only to see: few are large, and many small.</summary>
abstract class DealCardsPopUp : Component
{
    const int Few = 10,
        Many = 20;
    const float TwoLines = 84;

    protected readonly List<DealCell> cells = [];

    /// <summary>What the card does that was pressed last. Small ones bear no words.</summary>
    protected readonly LocalizedText about = new() { Term = "deal.about" };

    public required SceneObject gridParent { get; init; }

    public required GenericButton chooseButton { get; init; }

    /// <param name="count">Of all cards that there may be; it decides how large they are.</param>
    protected void RenderCards(IEnumerable<int> values, int count, Action<DealCell>? clicked = null)
    {
        Clear();
        about.Term = "deal.about";
        var isSmall = count >= Few;
        var grid = gridParent.Get<GridGroup>()!;
        (grid.CellSize, grid.LimitCount) =
            !isSmall ? (new Vector2(300, 420), 3)
            : count < Many ? (new(215), 4)
            : (new(170), 5);
        foreach (var value in values)
        {
            var cell = new DealCell(value, isSmall, isOffered: clicked is not null);
            cell.Button.Clicked.AddListener(() =>
            {
                about.Term = DealNotice.TermOf(DealGame.Current.List[value]);
                clicked?.Invoke(cell);
            });
            cells.Add(cell);
            gridParent.Children.Add(cell);
        }
        Layouts.Mark(Transform);
    }

    protected static SceneObject Grid()
    {
        var grid = ReadingGrid.Of(3, new(300, 420), 16);
        grid.Alignment = Alignment.UpperCenter;
        return new SceneObject("Cards") { Components = { grid } };
    }

    protected SceneObject About() =>
        new Words("About", Theme.Caption1, Theme.Mist, wraps: true)
        {
            Components =
            {
                about,
                new LayoutElement { MinHeight = TwoLines },
            },
        };

    protected override void WhenDisabled() => Clear();

    protected void Close() => Object.SetActive(false);

    void Clear()
    {
        DealGroups.Clear(gridParent);
        cells.Clear();
    }
}
