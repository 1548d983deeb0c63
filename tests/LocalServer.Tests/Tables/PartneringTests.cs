using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class PartneringTests
{
    [Theory]
    [InlineData("KoutBo4")]
    [InlineData("KoutBo6")]
    [InlineData("Omani61")]
    public void Whoever_is_chosen_may_refuse_and_partners_then_sit_at_every_second_seat(string module)
    {
        var game = BareGame.Make(module);
        // Nobody sits before him.
        game.Host = static () => 2;
        game.Deal();
        var chooser = game.ToAct.Single();
        Assert.Equal(Outcome.Refused, Do(game, chooser, "choose", "partners", new JArray(chooser)));
        game.GoOn();
        var refusing = game.ToAct[0];
        Assert.Equal(Outcome.Done, Do(game, refusing, "accept", "accept", false));
        Assert.Equal(Enumerable.Range(0, game.Seats), game.TakeSeating()!);
        Assert.Equal([chooser], game.ToAct);

        game.GoOn();
        int[] side = [chooser, .. game.ToAct];
        Assert.Equal(game.Seats / 2, side.Length);
        while (game.State == "partnering")
            game.GoOn();
        var seating = game.TakeSeating()!;
        Assert.Equal(2, seating[0]);
        Assert.Equal(side.Order(), seating.Where((_, seat) => seat % 2 == seating.ToList().IndexOf(chooser) % 2).Order());
        Assert.Equal(Enumerable.Range(0, game.Seats), seating.Order());
        Assert.Null(game.TakeSeating());
    }

    static Outcome Do(TableGame game, int seat, string action, string argument, JToken value) =>
        game.Act(seat, new() { ["action"] = action, [argument] = value });
}
