using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

[assembly: Template<Quorzel.SevenOfDiamondsTable>("Scenes/Games/SevenOfDiamondsPartner")]

namespace Quorzel;

abstract class SevenOfDiamondsTable : ITemplate
{
    const int Seven = 5;
    const float ScoresWidth = 1000,
        SuitSize = 44,
        CountDistance = 150;

    public static SceneObject Build()
    {
        var cards = CardTable.Build(new SevenOfDiamondStacker(), static _ => new TrixCircleStacker());
        cards.Find("sane_table")!.Get<BoxCollider>()!.Enabled = false;
        CardRows.AddTo(cards, Seven);
        var table = SeatedTable.Build(
            "SevenOfDiamondsPartner",
            cards,
            new SevenOfDiamondsPartnerUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth)),
            CardRows.Places(Seven, Sign)
        );
        for (var seat = 1; seat < TableLayout.Current.Seats.Length; seat++)
            table.Children.Add(CardsHeld(seat));
        // Both partners have one score, and that stands in the corner.
        foreach (var seat in table.GetAllInChildren<PlayerUI>(includeInactive: true))
        {
            seat.scoreBadge!.ActiveSelf = false;
            seat.scoreBadge = null;
        }
        return table;
    }

    /// <summary>The first to be rid of his cards wins, so everybody wants to know how many are left.</summary>
    static SceneObject CardsHeld(int screenSeat)
    {
        var count = StackCardsCounter.Build($"stack_p_{screenSeat}");
        var seat = TableLayout.Current.Seats[screenSeat];
        count.Transform.AnchoredPosition =
            seat.Middle
            + seat.Side switch
            {
                TableSide.Right => new Vector2(-CountDistance, 0),
                TableSide.Left => new(CountDistance, 0),
                // The rows begin right below the far player.
                _ when TableLayout.Current.IsShort => new(CountDistance, 0),
                _ => new(0, -CountDistance),
            };
        return count;
    }

    /// <summary>Each suit has its row.</summary>
    static SceneObject Sign(int suit)
    {
        var picture = new Artwork(null, SuitSize) { Transform = { AnchoredPosition = new(0, -SuitSize / 2) } };
        HandPictures.Show(picture.Image, suit.ToString(CultureInfo.InvariantCulture));
        picture.Image.Color = Theme.BrassLight;
        return new SceneObject("Sign")
        {
            Children =
            {
                new Words("Rank", Theme.Headline1.Label(Theme.BrassLight, "7")) { Transform = { AnchoredPosition = new(0, SuitSize / 2) } },
                picture,
            },
        };
    }
}

/// <summary>Tells what a hand has brought that ended with a seven.</summary>
public sealed class SevenOfDiamondsPartnerUIController : TableUIController
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:finished_with_seven"];

    public override void Change()
    {
        base.Change();
        if (
            GameStore.HasChanged("state")
            && GameStore.InState("between_hands")
            && GameStore.WasInState("in_hand")
            && (bool)GameStore.Read("finished_with_seven", false)
        )
            ToastMessage.ShowText("+200");
    }
}

/// <summary>The player's own hand, of which the end of the game takes nothing away.</summary>
public sealed class SevenOfDiamondStacker : Stacker
{
    public override void Change()
    {
        if (!GameStore.InState("after_hands"))
            base.Change();
    }
}
