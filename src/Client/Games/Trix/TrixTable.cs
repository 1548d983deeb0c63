using Quorzel.Interface;

[assembly: Template<Quorzel.TrixTable>("Scenes/Games/Trix")]

namespace Quorzel;

/// <summary>The table of Trix and its forms: for tricks, and for four rows in their place.</summary>
abstract class TrixTable : ITemplate
{
    const float ScoresWidth = 1000;
    const float RowWidth = 128, RowDistance = 138, RowHeight = 284, Showing = 44;

    public static SceneObject Build()
    {
        var (cards, rows) = Cards();
        var (trickMarks, rowMarks) = (AwaitedCard.Build(), RowPlaces());
        var controller = Control(cards, rows, trickMarks, rowMarks);
        var table = SeatedTable.Build("Trix", cards, controller, TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth)),
            trickMarks, rowMarks, KingdomUI.Build(), OpenCardsRow.BuildAll());
        var mine = controller.player0Playing!.Get<PlayerUI>()!;
        table.Components.Add(new TrixPlayerAreaController { scoreOnly = mine.scoreBadge! });
        mine.scoreBadge = null;
        return table;
    }

    /// <summary>The usual cards, with the rows among them.</summary>
    internal static (SceneObject Cards, SceneObject Rows) Cards()
    {
        var cards = CardTable.Build(new TrixStacker(), static _ => new TrixCircleStacker());
        var area = TableLayout.Current.Trick.Area;
        var rows = new SceneObject("Rows")
        {
            Tag = "TrixStack",
            Layer = CardTable.StackLayer,
            Components = { new BoxCollider { Offset = area.Middle / TableLayout.UnitsInWorld, Size = area.Size / TableLayout.UnitsInWorld, Enabled = false } },
        };
        for (var row = 0; row < Trix.Rows; row++)
        {
            rows.Children.Add(new SceneObject($"stack_t_{row}")
            {
                Transform = { LocalPosition = CardTable.At(new(PlaceOf(row), RowHeight)) },
                Components = { new TrixRow { cardScale = CardTable.ScaleFor(RowWidth), showing = Showing / TableLayout.UnitsInWorld } },
            });
        }
        cards.Children.Add(rows);
        return (cards, rows);
    }

    internal static TrixUIController Control(SceneObject cards, SceneObject rows, SceneObject trickMarks, SceneObject rowMarks) => new()
    {
        saneTableStack = cards.Find("sane_table")!.Get<BoxCollider>()!,
        trixTasfeetStacks = rows.Get<BoxCollider>()!,
        trickMarks = trickMarks,
        rowMarks = rowMarks,
    };

    /// <summary>Each row begins with a jack.</summary>
    internal static SceneObject RowPlaces()
    {
        var places = new SceneObject("RowPlaces") { ActiveSelf = false };
        var card = CardDesign.Current.Size;
        for (var row = 0; row < Trix.Rows; row++)
        {
            places.Children.Add(new SceneObject("Place")
            {
                Transform = { AnchoredPosition = new(PlaceOf(row), RowHeight), Size = card * RowWidth / card.X },
                Components = { new Image { Sprite = Resources.Load<Sprite>("Marks/card-place"), TakesRays = false } },
                Children = { new SceneObject("Rank") { Components = { Theme.Headline1.Label(Theme.BrassLight, "J") } } },
            });
        }
        return places;
    }

    static float PlaceOf(int row) => (row - (Trix.Rows - 1) / 2f) * RowDistance;
}
