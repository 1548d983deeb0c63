using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Lays down all melds of the hand. Once there is nothing to draw, it passes instead.</summary>
sealed class BiribaSumUI : MeldPanel
{
    bool canDown,
        canPass,
        hasCardLeft;

    protected override string[] events => [.. base.events, "change:gs:took_last_card"];

    protected override void Show(Game game)
    {
        hasCardLeft = GameStore.Flatten(game.GetPossibleGroups()).Count < GameStore.GetMyStack().Count;
        canPass = GameStore.IsMyTurn() && (bool)GameStore.Read("took_last_card", false) && !game.IStabbed();
        // Melds that would leave no card to burn keep nobody from passing.
        canDown = game.CanGoDown() && (hasCardLeft || !canPass);
        var passes = canPass && !canDown;
        ButtonText = I18n.T(passes ? "games.pass" : "in_game.hand.go_down");
        ButtonIcon = passes ? "next" : "lay-down";
        TotalText = "";
        IsReady = canDown || passes;
    }

    protected override void Press()
    {
        if (!MayLay())
            return;
        if (canDown)
            GoDown();
        else if (canPass)
            Biriba.Pass();
        else
            Remark.Say("no_summation_down", "hand.no_summation_down");
    }

    void GoDown()
    {
        if (!hasCardLeft)
        {
            Remark.Say("ingame_error", "in_game.errors.keep_to_burn");
            return;
        }
        var groups = GameStore
            .gameModule!.GetPossibleGroups()
            .ConvertAll(static meld => new JArray(meld.Select(static card => card["id"])));
        Analytics.Log($"Going Down in id : {string.Join(',', groups.SelectMany(static meld => meld))}");
        GameStore.UpdateGameState(new JObject { ["action"] = "go_down", ["groups"] = new JArray(groups) });
    }
}
