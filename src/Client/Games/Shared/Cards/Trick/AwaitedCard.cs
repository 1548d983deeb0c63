/*
 * Shows an empty card outline at the player's own place in the trick while a card is awaited from
 * them. Build puts the hidden outline and its suit image together once; afterwards Change, run on
 * the listed state events, only switches them on or off and picks the suit picture.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>On the player's turn marks the free place in the trick, with the suit to follow.</summary>
public sealed class AwaitedCard : StateWidget
{
    const float SuitSize = 64,
        Rim = 4;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:hs:player_turn", "change:gs:hs:stacks", "change:gs:hs:stacks:sane_table"];

    public required SceneObject place { get; init; }
    public required Image suit { get; init; }

    /// <summary>For the templates of games.</summary>
    public static SceneObject Build()
    {
        var trick = TableLayout.Current.Trick;
        var card = CardDesign.Current.Size;
        var suit = new Artwork(null, SuitSize);
        // Scales the card so that its width becomes the trick's card width, then adds Rim to width
        // and height: a 2 by 3 card at width 100 gives 104 by 154.
        var place = new Artwork("Marks/card-place", card * trick.CardWidth / card.X + new Vector2(Rim))
        {
            Object = { ActiveSelf = false },
            Image = { KeepsProportions = false },
            Children = { suit },
        };
        return new SceneObject("AwaitedCard")
        {
            Transform = { AnchoredPosition = new(trick.Cards[0].X, trick.Cards[0].Y) },
            Components =
            {
                new AwaitedCard { place = place, suit = suit.Image },
            },
            Children = { place },
        };
    }

    public override void Change()
    {
        var isAwaited = GameStore.InState("in_hand") && GameStore.IsMyTurn();
        place.SetActive(isAwaited);
        if (!isAwaited)
            return;
        // With no card led there is no suit to follow, so the outline shows alone.
        var led = GamesHelper.LedCard();
        suit.Object.SetActive(led is not null);
        if (led is not null)
            HandPictures.Show(suit, GamesHelper.CardSuit(led).ToString(CultureInfo.InvariantCulture));
        suit.Color = Theme.BrassLight;
    }
}
