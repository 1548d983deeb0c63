using Quorzel.Interface;

[assembly: Template<Quorzel.TrixTable>("Scenes/Games/Trix")]

namespace Quorzel;

/// <summary>The table of Trix and its forms: for tricks, and for four rows in their place.</summary>
abstract class TrixTable : ITemplate
{
    const float ScoresWidth = 1000;

    public static SceneObject Build()
    {
        var (cards, rows) = Cards();
        var (trickMarks, rowMarks) = (AwaitedCard.Build(), RowPlaces());
        var controller = Control(cards, rows, trickMarks, rowMarks);
        var table = SeatedTable.Build(
            "Trix",
            cards,
            controller,
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth)),
            trickMarks,
            rowMarks,
            KingdomUI.Build(),
            OpenCardsRow.BuildAll()
        );
        var mine = controller.player0Playing!.Get<PlayerUI>()!;
        table.Components.Add(new TrixPlayerAreaController { scoreOnly = mine.scoreBadge! });
        mine.scoreBadge = null;
        return table;
    }

    /// <summary>The usual cards, with the rows among them.</summary>
    internal static (SceneObject Cards, SceneObject Rows) Cards()
    {
        var cards = CardTable.Build(new TrixStacker(), static _ => new TrixCircleStacker());
        var rows = CardRows.AddTo(cards, Trix.Jack);
        rows.Get<BoxCollider>()!.Enabled = false;
        return (cards, rows);
    }

    internal static TrixUIController Control(SceneObject cards, SceneObject rows, SceneObject trickMarks, SceneObject rowMarks) =>
        new()
        {
            saneTableStack = cards.Find("sane_table")!.Get<BoxCollider>()!,
            trixTasfeetStacks = rows.Get<BoxCollider>()!,
            trickMarks = trickMarks,
            rowMarks = rowMarks,
        };

    /// <summary>Each row begins with a jack.</summary>
    internal static SceneObject RowPlaces()
    {
        var places = CardRows.Places(Trix.Jack, static _ => new Words("Rank", Theme.Headline1.Label(Theme.BrassLight, "J")));
        places.ActiveSelf = false;
        return places;
    }
}
