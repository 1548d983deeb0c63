/*
 * Shows what the melds in the hand add up to, and decides what a press on the button leads to.
 * Show, called from MeldPanel.Change, stores canDown and hasCardLeftAfterGoDown, and Press later
 * chooses by them between a toast, laying a single meld down at once, the popup, and a remark on
 * what is missing.
 */
using System.Globalization;
using Quorzel.Shared.UI.DesignSystem.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>For Hand and Banakil: the melds are chosen in a popup.</summary>
public sealed class HandSumUI : MeldPanel
{
    /// <summary>The hand has melds that may be laid down.</summary>
    bool canDown;

    bool hasCardLeftAfterGoDown;

    static bool HasDeclared => GameStore.gameModule is { MustConcan: true };

    static bool KeepsLastCard => SignedIn.Settings is { hand_changes_full_hand_drop: true };

    protected override void Show(Game game)
    {
        var sum = Write(game.GetGroupsSum());
        // With a sum of 40 where 51 is needed this reads 40/51. A game that asks for no sum shows
        // 40 alone.
        TotalText =
            HasDeclared ? ""
            : game is MeldGame { AsksForSum: true } ? $"{sum}/{Write(game.SumNeeded())}"
            : sum;
        hasCardLeftAfterGoDown = GameStore.Flatten(game.GetPossibleGroups()).Count < GameStore.GetMyStack().Count;
        // Melds that use up the whole hand block this only if the KeepsLastCard setting is on and
        // HasDeclared is false.
        canDown = game.CanGoDown() && (HasDeclared ? game.CanConcan() : hasCardLeftAfterGoDown || !KeepsLastCard);
        IsReady = canDown;
        ButtonText = I18n.T(
            HasDeclared ? "ingame.concan.concan"
            : canDown && game.CanHand() ? "in_game.hand.hand"
            : "in_game.hand.go_down"
        );
    }

    protected override void Press()
    {
        // MayLay tells the player the reason itself. It also passes only for a MeldGame, which the
        // cast in WhatIsMissing depends on.
        if (!MayLay())
            return;
        if (!hasCardLeftAfterGoDown && KeepsLastCard)
            ToastMessage.ShowDynamicToast(I18n.T("hand.full_hand_drop"));
        else if (canDown && GameStore.gameModule is MeldGame { LaysSingleMeldAtOnce: true } game && game.GetPossibleGroups() is [_] melds)
            GoDownPopUp.LayDown(melds);
        else if (canDown)
            PopupsScheduler.Show(new BasePopup(GoDownPopUp.Id) { TemplatePath = GoDownPopUp.Path });
        else
            PopupsScheduler.Show(new Remark("no_summation_down") { Message = WhatIsMissing(GameStore.gameModule!) });
    }

    static string WhatIsMissing(Game game) =>
        HasDeclared ? I18n.T("games.concan.declare.meaning", InGamePopup.LineLength)
        : game.GetGroupsSum() is > 0 and var sum
            ? I18n.T(
                "hand.sum_missing",
                new Dictionary<string, string> { ["SUM"] = Write(sum), ["NEED"] = Write(game.SumNeeded()) },
                InGamePopup.LineLength
            )
        : I18n.T(((MeldGame)game).NoMeldHint, InGamePopup.LineLength);

    static string Write(float sum) => sum.ToString(CultureInfo.InvariantCulture);
}
