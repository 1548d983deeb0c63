/*
 * Checks rents from a small card list and the building rules of three modules. The list is read
 * once from JSON and shared, and cards are named by their place in it.
 */
using Quorzel.Rules.Deal;

namespace Quorzel.Rules.Tests;

public class DealTests
{
    /// <summary>
    /// Card 0 is dune_camp, 1 the wildcard, 2 the house and 3 the hotel, so moving an entry changes
    /// what the rent rows mean.
    /// </summary>
    static readonly DealCards list = DealCards.Read(
        """
        {"cards": [
          {"name": "dune_camp", "type": "property", "color": ["red"], "price": 2}, {"name": "wildcard", "type": "property", "color": ["red", "blue"], "price": 2},
          {"name": "house", "type": "action", "color": [], "price": 3}, {"name": "hotel", "type": "action", "color": [], "price": 4}, {"name": "just_say_no", "type": "action", "color": [], "price": 4}],
         "rents": {"red": [1, 3]}, "stop_action_powers": {"just_say_no": 1}}
        """
    );

    /// <summary>
    /// A full red set with both buildings costs 3 + 3 + 4 = 10. Without cards the row means three
    /// copies of card 0, which stay at 3, the top of the ladder.
    /// </summary>
    [Theory]
    [InlineData(3, true)] // more than the ladder has
    [InlineData(1, true, 0)]
    [InlineData(0, true, 2)]
    [InlineData(10, true, 0, 1, 2, 3)]
    [InlineData(3, false, 0, 1, 2, 3)]
    public void Rent_rises_with_the_properties_and_with_what_stands_on_a_complete_set(int rent, bool isComplete, params int[] cards) =>
        Assert.Equal(rent, list.RentFor("red", (cards.Length == 0 ? [0, 0, 0] : cards).Select(value => list[value]), isComplete));

    [Theory]
    [InlineData("ZevizOvev", "house", "black", "", true)]
    [InlineData("VororeroVizo", "house", "black", "", false)]
    [InlineData("ZodadaDeal", "house", "lightgreen", "", false)]
    [InlineData("ZodadaDeal", "house", "red", "house", false)]
    [InlineData("ZodadaDeal", "hotel", "red", "", false)]
    [InlineData("ZodadaDeal", "hotel", "red", "house", true)]
    [InlineData("ZodadaDeal", "masjid", "red", "", false)]
    [InlineData("ZevizOvev", "masjid", "red", "house,hotel", true)]
    public void Houses_come_before_hotels_and_not_everywhere(string module, string building, string color, string built, bool may)
    {
        // First throws when no module has the name, so a misspelt row fails.
        var rules = new[] { DealRules.ZevizOvev, DealRules.VororeroVizo, DealRules.ZodadaDeal }.First(rules => rules.Module == module);
        Assert.Equal(may, rules.MayBuild(building, color, built.Split(',')));
    }
}
