namespace Quorzel;

/// <summary>The player's own hand, in which the king of hearts may have an effect of his own.</summary>
public sealed class TrixStacker : Stacker
{
    const int Unplayable = -10;

    static int kingOfHeartsCardValue => SignedIn.Settings is { can_play_special_moment: true } ? Unplayable : Trix.KingOfHeartsCardValue;

    protected override void Draw()
    {
        base.Draw();
        cards.ForEach(entry => CheckSpecialMoment(CardOf(entry)));
    }

    static void CheckSpecialMoment(CardController card)
    {
        if (
            SignedIn.Settings is { king_moment_experiment: true }
            && card.Value == kingOfHeartsCardValue
            && GamesHelper.IsInTrixFamily(GameStore.gameModuleName)
            && GameStore.gameModule?.GetHandName() is "King" or "Complex"
        )
        {
            card.Object.GetOrAdd<KingOfHeartsSpecialCard>().Init();
        }
    }
}
