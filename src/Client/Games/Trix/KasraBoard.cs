[assembly: Template<Quorzel.KasraBoard>("InGame/Boards/KasraBoard")]
[assembly: Template<Quorzel.KasraBoard>("InGame/Boards/KasraPartnerBoard")]

namespace Quorzel;

/// <summary>The cards of Trix on the older table, with all that tells about the kingdom.</summary>
abstract class KasraBoard : ITemplate
{
    public static SceneObject Build()
    {
        var (cards, rows) = TrixTable.Cards();
        var (trickMarks, rowMarks) = (AwaitedCard.Build(), TrixTable.RowPlaces());
        var controller = TrixTable.Control(cards, rows, trickMarks, rowMarks);
        controller.stacksController = cards.Get<StacksController>();
        return new SceneObject("KasraBoard")
        {
            Components = { controller },
            Children = { trickMarks, rowMarks, KingdomUI.Build(), OpenCardsRow.BuildAll(), cards },
        };
    }
}
