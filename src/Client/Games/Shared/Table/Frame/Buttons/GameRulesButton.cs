[assembly: Quorzel.TableButton<Quorzel.GameRulesButton>(Quorzel.ButtonGroup.Menu, order: 55)]
[assembly: Quorzel.TableButton<Quorzel.GameRulesButton>(Quorzel.ButtonGroup.Game, order: 25)]

namespace Quorzel;

/// <summary>The rules of the game, for whoever wants to look them up while playing.</summary>
public sealed class GameRulesButton : TableButton
{
    public override string Icon => "rules";

    public override string Term => "rules";

    public override bool GivesWay => true;

    public override void ButtonClicked() => Open(GameStore.GetGameModuleName());

    /// <summary>Opens the page of the web site.</summary>
    public static void Open(string module) =>
        WebView.LoadUrl($"{QuorzelHandlers.GetDeepLink()}rules?g={StringHelpers.ToUnderScore(module)}&q_embedded=true", I18n.T("rules"));
}
