using System.Numerics;

namespace Quorzel.Client.Tests.Games;

public sealed class RaceScoreTests : TableStage
{
    [Fact]
    public void Points_rise_for_the_players_own_moves_only()
    {
        Resources.Register(typeof(ToastMessage).Assembly);
        Open(""" "state":"in_hand","score":["0","0"],"score_changes":[{},{}] """, "Solitaire", players: 2);
        GameEventManager.On("change:gs:score", () => SolitaireStacks.TellChange("waste", Vector3.Zero));
        Apply("""score = ["10","0"]""", """score_changes = [{"waste":10},{}]""");
        Apply("""score = ["10","5"]""");
        Assert.Single(Scenes.FindAll<DynamicToast>(includeInactive: false));
    }
}
