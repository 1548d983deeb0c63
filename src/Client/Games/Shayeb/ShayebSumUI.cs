using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Lays down all pairs that lie side by side in the hand. Without any, it passes.</summary>
sealed class ShayebSumUI : MeldPanel
{
    bool canDown;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn", "change:gs:took_card", "change:gs:passed"];

    protected override void Show(Game game)
    {
        canDown = game.CanGoDown();
        ButtonText = I18n.T(
            !canDown ? "games.pass"
            : Shayeb.IsDiscardingPhase() ? "shayeb.go_down_and_pass"
            : "in_game.hand.go_down"
        );
        ButtonIcon = canDown ? "lay-down" : "next";
        TotalText = canDown ? game.GetGroupsSum().ToString(CultureInfo.InvariantCulture) : "";
        IsReady = GameStore.IsMyTurn() && !ShayebActions.MustDraw;
    }

    protected override void Press()
    {
        if (canDown)
            GoDown();
        else
            Pass();
    }

    void GoDown()
    {
        if (!GameStore.IsMyTurn())
        {
            GameStore.gameModule!.ShowError("not_your_turn");
            return;
        }
        if (ShayebActions.MustDraw)
        {
            ToastMessage.ShowText(I18n.T("shayeb.must_draw"));
            return;
        }
        var pairs = GameStore.gameModule!.GetPossibleGroups().ConvertAll(static pair => new JArray(pair.Select(static card => card["id"])));
        Analytics.Log($"Going Down in id : {string.Join(',', pairs.SelectMany(static pair => pair))}");
        ShayebActions.DiscardAndPass(new JArray(pairs));
    }

    static void Pass()
    {
        if (!GameStore.IsMyTurn())
            ToastMessage.ShowText(I18n.T("shayeb.not_your_turn"));
        else if (!ShayebActions.AllPlayersPassed)
            ShayebActions.DiscardAndPass([]);
        else if (ShayebActions.MustDraw)
            ToastMessage.ShowText(I18n.T("shayeb.must_draw"));
        else
            ShayebActions.Pass();
    }
}
