namespace Quorzel;

/// <summary>Charges the king of hearts while the player drags him on his turn. Held long enough, he is played for all to see.</summary>
sealed class KingOfHeartsSpecialCard : Component
{
    KingOfHeartsCardEffect? specialEffect;

    [ReturnsAlive]
    CardController Card => Object.Get<CardController>()!;

    static bool CostsPoints => GameStore.gameModule?.GetHandName() is "King" or "Complex";

    public void Init()
    {
        if (specialEffect == null)
            specialEffect = Resources.Load<Template>(KingOfHeartsCardEffect.Path)!.Create(Object).Get<KingOfHeartsCardEffect>();
    }

    protected override void Step()
    {
        if (specialEffect == null)
            return;
        if (GameStore.IsMyTurn() && Card.CardPositioning.IsDragging && Card.Value == Trix.KingOfHeartsCardValue && CostsPoints)
            specialEffect.ShowEffect(isDoubled: Card.corner.Object.ActiveSelf);
        else
            specialEffect.HideEffect();
    }
}
