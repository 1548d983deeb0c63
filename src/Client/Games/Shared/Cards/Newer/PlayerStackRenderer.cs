using System.Numerics;

namespace Quorzel.Games.Cards;

/// <summary>A stack whose first cards come from the dealer.</summary>
public class DealtStackRenderer : StackRenderer, IDealingReceiver
{
    /// <summary>When it gets its cards among what lies on the table; −1 if it takes them from the state.</summary>
    public int dealingOrder { get; init; } = -1;

    public Vector3 Position => Transform.Position;

    public virtual int RealIndex => GameStore.GetNumPlayers() + dealingOrder;

    public void ReceiveCards(CardInfo[] cards) => PullCards(cards);

    protected override bool ShouldPullCards() => !CardsDealer.IsDealing || dealingOrder < 0 || CurrentCards.Length > 0;
}

/// <summary>The hand of another player. Open cards lie behind the closed ones.</summary>
public sealed class PlayerStackRenderer : DealtStackRenderer
{
    static readonly Vector2[] behindPicture = [new(-84, 50), new(-48, 92), new(48, 92), new(84, 50)];

    public override int RealIndex => GameStore.GetRealIndexFromStackName(Object.Name);

    /// <summary>The closed cards of another seat, which look out from behind its picture.</summary>
    /// <param name="width">Of a card, in units of the canvas.</param>
    public static SceneObject Behind(int screenSeat, float width) =>
        new(CardsHelper.PlayerStackId(screenSeat))
        {
            Transform = { LocalPosition = CardTable.At(TableLayout.Current.Seats[screenSeat].Middle) },
            Components =
            {
                new CirclePlacer
                {
                    points = [.. behindPicture.Select(CardTable.At)],
                    scale = CardTable.ScaleFor(width),
                    spacing = 0.3f,
                },
                new PlayerStackRenderer { startSortingOrder = 100 },
            },
        };

    public override void PullCards(CardInfo[] cards) => base.PullCards([.. cards.OrderBy(card => card.val is >= 0)]);

    [KeyChangeEvent("change:gs:players_info")]
    public void ShowBacks() => CardsManager.UpdateBackCards(RealIndex, CurrentCards);

    protected override bool ShouldPullCards() => !CardsDealer.IsDealing && RealIndex >= 0;

    protected override void OnPullCards() => ShowBacks();
}

/// <summary>The card thrown last, as the state's "last_thrown" tells of it.</summary>
/// <param name="card">Its value.</param>
public sealed record ThrownCard(int card, bool burned);

/// <summary>The pile of thrown cards, on which those that were burnt are marked.</summary>
public sealed class BurnStackRenderer : StackRenderer
{
    protected override void OnPullCards()
    {
        if (GetTypedKeyValue<ThrownCard>("last_thrown") is not { } thrown || CurrentCards.Length == 0)
            return;
        foreach (var card in CurrentCards.Where(card => card.cardInfo!.val == thrown.card))
            card.SetInteractAbility(true, thrown.burned ? PlayableCard.ColorMaskType.Burn : PlayableCard.ColorMaskType.None);
        var top = CurrentCards[^1];
        if (thrown.burned && top.NewToStack && top.cardInfo!.val == thrown.card)
            SoundManager.PlaySound("Shared/BurnCard");
    }
}
