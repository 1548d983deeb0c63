using Quorzel.Interface;

[assembly: Quorzel.TableButton<Quorzel.CrowdComplainButton>(Quorzel.ButtonGroup.AboveHand, order: 20)]
[assembly: Quorzel.TableButton<Quorzel.CrowdComplainCorner>(Quorzel.ButtonGroup.Talk, order: 50)]
[assembly: Quorzel.TableButton<Quorzel.CrowdComplainAction>(Quorzel.ButtonGroup.MoreActions, order: 6)]

namespace Quorzel;

/// <summary>While a competition's game is played: marks the move, to complain about it afterwards.</summary>
class CrowdComplainButton : TableButton
{
    const int MostHints = 2;
    const double HintLasts = 8;

    /// <summary>The game in which it was last explained.</summary>
    static readonly PerRun<long?> explainedIn = new(() => null);

    Hint? onBoarding;

    public override string Icon => "flag";

    public override string Term => "in_competition.popups.crowd.mark";

    public override bool IsOffered => MayMark && HasRoomAboveHand;

    protected static bool MayMark =>
        GameStore.IAmPlaying() && GameStore.InState("in_hand") && (bool)GameStore.Read("show_report_button", false);

    /// <summary>Two may give presents there.</summary>
    protected static bool HasRoomAboveHand => TableLayout.Current.HasRoomAboveHand && !GameStore.IsTwoSeatedGame();

    protected virtual TooltipDir HintSide => TooltipDir.TooltipTop;

    public override void ButtonClicked()
    {
        onBoarding?.Component.Disable();
        CrowdActions.RequestComplain(static () => ToastMessage.ShowText(I18n.T("in_competition.popups.crowd.requested_complain_pin")));
    }

    public override void Change()
    {
        var shown = StorageHelper.ES3_Load(StorageHelper.CrowdComplainOnboarding, 0);
        if (explainedIn.Value == GameStore.GameID || shown >= MostHints)
            return;
        explainedIn.Value = GameStore.GameID;
        StorageHelper.ES3_Save(StorageHelper.CrowdComplainOnboarding, shown + 1);
        if (onBoarding is null)
            Object.Children.Add(
                onBoarding = new Hint("Explanation", HintSide) { Term = "in_competition.popups.crowd.onboarding", IsAboveCards = true }
            );
        // Whoever is to move is not held up. The buttons beside it find their places first.
        CallLater(
            () =>
            {
                onBoarding.Component.Render(noBackground: true);
                onBoarding.Component.DisableAfter(HintLasts);
            },
            0.1
        );
    }
}

/// <summary>The same at tables that lie wide, whose corners have room.</summary>
sealed class CrowdComplainCorner : CrowdComplainButton
{
    public override bool IsOffered => MayMark && TableLayout.Current.IsWide;

    protected override TooltipDir HintSide => I18n.IsCurrentLangRTL() ? TooltipDir.TooltipRight : TooltipDir.TooltipLeft;
}

/// <summary>The same among the other actions, wherever else there is no room for it. There it explains itself.</summary>
sealed class CrowdComplainAction : CrowdComplainButton
{
    public override bool IsOffered => MayMark && !HasRoomAboveHand && !TableLayout.Current.IsWide;

    public override void Change() { }
}
