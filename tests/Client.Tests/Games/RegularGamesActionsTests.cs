/*
 * Checks the exact messages that the ways to a table send over the socket, and the properties that
 * a new table starts with. The messages are compared as whole texts, so the order of keys counts
 * as well as their values.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;

namespace Quorzel.Client.Tests.Games;

public sealed class RegularGamesActionsTests : IDisposable
{
    readonly OnlineHost online = new();

    public void Dispose() => online.Dispose();

    [Fact]
    public void Ways_to_a_table_tell_what_the_player_has_chosen()
    {
        SignedIn.Settings!.app_theme_id = 7;
        online.Socket.Accept();
        // Whatever was sent on connecting is dropped, so that only the four calls below are
        // compared.
        online.Socket.Sent.Clear();
        RegularGamesActions.PlayNow("Vavader", null);
        RegularGamesActions.PlayNow("Vavader", new JObject { ["app_theme_id"] = 9 });
        RegularGamesActions.QuickGame("Baloot", new JObject { ["num_players"] = 2 });
        RegularGamesActions.CreateGame("Vavader", new JObject { ["password"] = "a" });
        // The player's theme 7 is filled in, but a theme given by the caller, here 9, wins. The
        // options of a created game travel as a JSON text within the message and get no theme.
        Assert.Equal(
            [
                """["engine","play_now",[0,"Vavader",{"app_theme_id":7}],"m2"]""",
                """["engine","play_now",[0,"Vavader",{"app_theme_id":9}],"m2"]""",
                """["engine","quick_game",[0,"Baloot",{"game_options":{"qoyod":""},"app_theme_id":7}],"m2"]""",
                """["engine","create_game_state",[0,"Vavader","{\"password\":\"a\"}"],"m2"]""",
            ],
            online.Socket.Sent
        );
    }

    [Theory]
    [InlineData("Tarneeb400", 4, """{"final_score":31,"play_timeout":20}""")]
    [InlineData("Baloot", 4, """{"qoyod":"false","play_timeout":20}""")]
    [InlineData("Ludo", 2, """{"play_timeout":20}""")]
    public void A_new_table_begins_with_the_usual_properties(string game, int players, string options)
    {
        var properties = RegularGamesActions.DefaultGameOptions(game, clubGame: false);
        Assert.Equal(players, (int)properties["num_players"]!);
        Assert.Equal(options, Json.Write(properties["game_options"]!));
        // The key must be there and hold a JSON null; if it were missing, this line would throw.
        Assert.Equal(JTokenType.Null, properties["group_id"]!.Type);
    }
}
