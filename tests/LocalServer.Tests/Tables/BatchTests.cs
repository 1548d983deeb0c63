using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class BatchTests
{
    [Theory]
    [InlineData("""{"players_away":[true]}""", "players_away")]
    [InlineData("""{"timeouts":[8]}""", "timeouts")]
    [InlineData("""{"hs":{"bid":8}}""", "hs.bid hs.player_turn timeouts")]
    [InlineData("""{"state":"in_hand"}""", "hs.player_turn state timeouts")]
    [InlineData("""{"hs":{"stacks":{"a":{"cards":[2]}}}}""", "hs.stacks hs.player_turn timeouts")]
    public void The_turn_goes_along_whenever_something_of_the_game_has_changed(string change, string expected)
    {
        var before = JObject.Parse(
            """
            {"state":"hand_more","players_away":[false],"timeouts":[9],"hs":{"bid":7,"player_turn":1,"stacks":{"a":{"cards":[1]},"b":{}}}}
            """
        );
        var after = (JObject)before.DeepClone();
        after.Merge(JObject.Parse(change), new() { MergeArrayHandling = MergeArrayHandling.Replace });
        Assert.Equal(
            expected,
            string.Join(' ', Batch.Between(before, after, BareGame.Make("Vavader")).Select(command => string.Join('.', command[1]!)))
        );
    }
}
