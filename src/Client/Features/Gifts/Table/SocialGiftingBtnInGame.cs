[assembly: Quorzel.TableButton<Quorzel.SocialGifting.SocialGiftingBtnInGame>(Quorzel.ButtonGroup.AboveHand, order: 10)]
[assembly: Quorzel.TableButton<Quorzel.SocialGifting.GiftsGameAction>(Quorzel.ButtonGroup.MoreActions, order: 5)]

namespace Quorzel.SocialGifting;

/// <summary>Gives something to others at the table, as long as there are others. With them goes the deck.</summary>
class SocialGiftingBtnInGame : TableButton
{
    public override string Icon => "gifts";

    public override string Term => "social_gifting.gifts";

    public override string? ExplainedAs => TooltipOnboarding.Gifts;

    public override bool IsOffered => MayGive && HasRoomAboveHand;

    protected static bool MayGive => GameStore.IAmPlaying() && ShouldShowButton() && CanSendGifts();

    /// <summary>At the end the summary lies there.</summary>
    protected static bool HasRoomAboveHand => !IsOver && TableLayout.Current.HasRoomAboveHand;

    static bool IsOver => GameStore.InState("after_hands");

    public override void ButtonClicked()
    {
        GiftsLBHelper.OpenSendGiftsPopUp(IsOver ? GiftsHelper.GameSummaryContext : GiftsHelper.InGameContext);
        if (IsOver)
            GameSummaryPopUpNew.LoggingInterface("game_summary_popup_social_gifting_button_clicked");
    }

    protected override void WhenDisabled()
    {
        if (!CanSendGifts())
            GiftsLBHelper.DismissGiftSendDeck();
    }

    /// <summary>Opponents in a competition might help each other.</summary>
    static bool ShouldShowButton() =>
        !(GameStore.IsCompetition() || GameStore.IsEventGame() || GameStore.IsOneRoundEventGame()) || GameStore.IsTwoSeatedGame();

    static bool CanSendGifts() => GamesHelper.CountAllPlayerInTheGame() > 1;
}

/// <summary>The same among the other actions, wherever there is no room above the hand.</summary>
sealed class GiftsGameAction : SocialGiftingBtnInGame
{
    public override bool IsOffered => MayGive && !HasRoomAboveHand;
}
