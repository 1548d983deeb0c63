/*
 * Offers Spider patience as a table game by giving PatienceGame a ten-minute limit and Spider's
 * own pack and rules, while DescribeGame adds to the base class's state what clients need to know
 * about dealing from the stock.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Solitaire;

namespace Quorzel.LocalServer.Tables.Races;

sealed class SpiderSolitaireGame : PatienceGame<Spider>
{
    SpiderSolitaireGame(GameSetup setup)
        : base(setup, setup.Players(2), TimeSpan.FromMinutes(10), Spider.Pack, (cards, ids) => new(cards, ids)) { }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("SpiderSolitaire", setup => new SpiderSolitaireGame(setup), isOneRound: true);

    protected override string DrawAction => "draw_cards";

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        // Both lists have one entry for each game, in the order of Games.
        state["stockpile_draws_left"] = new JArray(Games.Select(game => game.DealsLeft));
        state["can_draw_cards"] = new JArray(Games.Select(game => game.CanDraw));
    }
}
