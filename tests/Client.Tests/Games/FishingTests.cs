using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>What Basra and Ronda answer their tables.</summary>
public class FishingTests : TableStage
{
    [Theory]
    [InlineData("Basra", "1 2 3 | 4 5 6", "stack_t_0")]
    [InlineData("Basra", "1 2 3 | 4 5", "stack_t_1")]
    [InlineData("Ronda", "1 2 3 | 4 5 6 | 7 8", "stack_t_1")]
    [InlineData("Ronda", "1 2 3 | 4 5 6 10 | 7 8", "stack_t_2")]
    [InlineData("Ronda", "1 2 | 4 5 6 10 | 7 8", "stack_t_0")]
    public void Cards_are_thrown_where_there_is_room(string module, string table, string expected)
    {
        Lay(module, table);
        Assert.Equal(expected, GameStore.gameModule!.GetThrowDestination());
        Assert.Equal(
            table.Split(' ').Where(card => card != "|"),
            GameStore.gameModule.GetTableStack().Select(card => card["val"].ToText())
        );
    }

    [Theory]
    [InlineData("|", 30, "30")]
    [InlineData("5 20 | 1 2 3", 30, "5 20 30")]
    [InlineData("5 20 | 1 2 3", 10, "10 5 20")]
    public void A_card_lies_on_the_table_before_the_server_knows(string table, int value, string row)
    {
        Lay("Basra", table, value);
        Throw(value);
        Assert.Equal(row, string.Join(' ', GameStore.GetStack("stack_t_0").Select(card => card["val"])));
        Assert.Empty(GameStore.GetMyStack());
        Assert.False(GameStore.IsMyTurn());
    }

    [Fact]
    public void Nothing_is_thrown_out_of_turn()
    {
        Lay("Basra", "|", 30);
        Apply("hs.player_turn = 1");
        Throw(30);
        Assert.Single(GameStore.GetMyStack());
    }

    [Theory]
    [InlineData(27, 10, "winning losing")]
    [InlineData(26, 26, " ")]
    public void Whoever_has_most_cards_is_winning(int mine, int others, string states)
    {
        Lay("Basra", "|");
        Apply($"hs.num_eaten = [{mine},{others}]", "hs.num_basras = [0,2]");
        Assert.Equal(
            states,
            string.Join(' ', Enumerable.Range(0, 2).Select(seat => GameStore.gameModule!.PlayerHandScore(seat)!["state"]))
        );
        Assert.Equal(["", "2"], Enumerable.Range(0, 2).Select(seat => GameStore.gameModule!.PlayerHandInfo(seat)!["hand_info"].ToText()));
    }

    [Theory]
    [InlineData("[7,7]", "[null,null]", "equal_ronda_popup")]
    [InlineData("[5,9]", "[null,null]", "bigger_ronda_popup")]
    [InlineData("[null,null]", "[3,1]", "bigger_tringa_popup")]
    [InlineData("[null,3]", "[null,null]", "")]
    public void New_cards_tell_who_had_the_higher_ronda(string ronda, string tringa, string popup)
    {
        Resources.Register(typeof(State).Assembly);
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        Lay("Ronda", "|");
        Apply("last_ronda = " + ronda, "last_tringa = " + tringa);
        Apply(
            "last_ronda = [null,null]",
            "last_tringa = [null,null]",
            "hs.stacks.stack_p_0 = " + Stack("1 2 3"),
            "hs.stacks.stack_p_1 = " + Stack("4 5 6")
        );
        GameStore.gameModule!.GetCurrentLB(false);
        string[] all = ["equal_ronda_popup", "bigger_ronda_popup", "equal_tringa_popup", "bigger_tringa_popup"];
        Assert.Equal(popup, string.Concat(all.Where(PopupsScheduler.ContainsPopup)));
    }

    [Fact]
    public void A_misa_is_told_once()
    {
        var told = new List<string>();
        SharedEvents.OnActionBubbleEmit.Add(bubble => told.Add($"{bubble.player} {bubble.content}"));
        Lay("Ronda", "|");
        Apply("misa = 1");
        GameStore.gameModule!.ActionBubble();
        GameStore.gameModule.ActionBubble();
        Assert.Single(told);
        Assert.StartsWith("1 ", told[0], StringComparison.Ordinal);
    }

    static void Lay(string module, string table, params int[] mine)
    {
        var rows = table.Split('|').Select((row, i) => $"\"stack_t_{i}\":{Stack(row)}");
        var stacks = "{" + string.Join(',', rows.Prepend("\"stack_p_0\":" + Stack(string.Join(' ', mine)))) + "}";
        Open($$""" "state":"in_hand","timeouts":[9,false],"hs":{"player_turn":0,"stacks":{{stacks}} } """, module, players: 2);
    }

    static void Throw(int card) =>
        GameStore.gameModule!.DropCard(
            new JObject
            {
                ["id"] = card,
                ["val"] = card,
                ["fromStack"] = "stack_p_0",
                ["toStack"] = "sane_table",
            }
        );

    static string Stack(string cards) =>
        new JObject
        {
            ["contains_new"] = new JArray(
                cards
                    .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                    .Select(card => new JObject
                    {
                        ["id"] = int.Parse(card, CultureInfo.InvariantCulture),
                        ["val"] = int.Parse(card, CultureInfo.InvariantCulture),
                    })
            ),
        }.ToString();
}
