namespace Quorzel;

public partial class Trix
{
    public const int KingOfHeartsCardValue = 11;

    /// <summary>The owner of the kingdom has just chosen.</summary>
    bool IsChosen => GameStore.WasInState("before_hands") && !GameStore.InState("before_hands") && GetHandName() is not ("" or NoContract);

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (IsChosen)
            PlayGameSound("trix_" + GetHandName().ToLowerInvariant(), true, 0);
    }

    public override void ActionBubble()
    {
        if (IsChosen)
            EmitActionBubble(GetHandName(), (int)GameStore.Read("dealer", -1), "image");
        if (IsInRows)
            TellPassed();
    }

    /// <summary>The king of hearts is about to land.</summary>
    public override void PlayGameAnimation(string moduleName, string animationName)
    {
        if (TrixUIController.Instance is { } table)
            table.readyToPlayKingAnimation = true;
    }

    public override void LayInTrick(CardController card, int place)
    {
        if (
            card.Value == KingOfHeartsCardValue
            && TrixUIController.Instance is { readyToPlayKingAnimation: true } table
            && SignedIn.Settings is { king_moment_experiment: true }
        )
            table.SetKingOfHeartsCardController(place, card.ID);
    }

    public override SceneObject? SeatBadge(int screenSeat) => TrixKingdomUI.Build(screenSeat);
}
