/*
 * Checks the fuzzy search for games, the loose matching of names and the edit distance. The search
 * cases share one static engine whose items pair an id with the Arabic and Latin spellings that
 * lead to it. A score of 0 is an exact hit, and looser matches score higher.
 */
using Quorzel.Shared.SearchEngine;

namespace Quorzel.Client.Tests.Search;

public class SearchEngineTests
{
    static readonly SearchEngine engine = new([
        new("Vavader", ["فافادر", "Vavader", "Vavadir"]),
        new("VavaderSyrian", ["فافادر ٤١", "Vavader 41"]),
        new("Baloot", ["بلوت", "Baloot", "Balot"]),
        new("Basra", ["باصرة", "Basra"]),
        new("Handgame", ["هاند", "Hand"]),
        new("HandPartner", ["هاند شراكة", "Hand Partner"]),
        new("Tawla", ["طاولة ٣١", "Tawla 31"]),
        new("Kout", ["كوت بو ستة", "Kout Bo 6"]),
        new("Chess", ["شطرنج", "Chess"]),
    ]);

    /// <summary>
    /// A null score means that just the winner is checked. One missing letter, as in فافدر, costs
    /// 0.001, while vowel marks, as in شِطْرَنج, cost nothing.
    /// </summary>
    [Theory]
    [InlineData("فافادر", "Vavader", 0.0)]
    [InlineData("لعبة الفافادر", "Vavader", 0.0)]
    [InlineData("فافدر", "Vavader", 0.001)]
    [InlineData("VAVADER", "Vavader", 0.001)]
    [InlineData("vavaadeer", "Vavader", null)]
    [InlineData("b3loot", "Baloot", 0.019)]
    [InlineData("بلووووت", "Baloot", 0.001)]
    [InlineData("باصره", "Basra", null)]
    [InlineData("6awla", "Tawla", null)]
    [InlineData("partner hand", "HandPartner", null)]
    [InlineData("handpartner", "HandPartner", null)]
    [InlineData("٤١", "VavaderSyrian", 0.0)]
    [InlineData("31", "Tawla", 0.0)]
    [InlineData("شِطْرَنج", "Chess", 0.0)]
    public void The_game_that_is_meant_comes_first(string typed, string game, double? score)
    {
        var best = engine.Search(typed, 40).First();
        Assert.Equal(game, best.ItemId);
        if (score is { } expected)
            Assert.Equal(expected, best.Score, 1e-9);
    }

    [Fact]
    public void Nothing_typed_shows_everything_and_nonsense_nothing()
    {
        // Blank input returns all nine items, each with HasMatch false, so a caller can tell a
        // full list from real hits.
        Assert.Equal(9, engine.Search("  ").Count(result => !result.HasMatch));
        Assert.Empty(engine.Search("xyzzyx", 40));
        // The second argument limits the number of results, so 0 gives none even for a word that
        // matches.
        Assert.Empty(engine.Search("hand", 0));
        Assert.Equal("Chess", engine.Search("ches\ud83d").First().ItemId); // half an emoji
        Assert.Equal(["Handgame", "HandPartner"], engine.Search("hand", 2).Select(result => result.ItemId));
    }

    /// <summary>
    /// The typed text may lack a hamza, vowel marks or an accent, may end in ه for ة or the
    /// reverse, and may be just the first word of the name.
    /// </summary>
    [Theory]
    [InlineData("ابو ليث", "أبو ليث")]
    [InlineData("ليلي", "ليلى")]
    [InlineData("فاطمة", "فَاطِمَه الزهراء")]
    [InlineData("jose", "José")]
    public void Names_are_found_as_people_type_them(string typed, string name) => Assert.True(Equivalences.IsIn(typed, name));

    /// <summary>
    /// Swapping b and c in "abcd" counts 1, where plain Levenshtein gives 2. Results stop at 4:
    /// "abcdef" and "ghijkl" differ in six places but still give 4. Both argument orders must
    /// agree.
    /// </summary>
    [Theory]
    [InlineData("abcd", "acbd", 1)]
    [InlineData("", "four", 4)]
    [InlineData("kitten", "sitting", 3)]
    [InlineData("short", "very much longer", 4)]
    [InlineData("abcdef", "ghijkl", 4)]
    public void Distance_counts_swapped_neighbours_once_and_stops_early(string one, string other, int distance) =>
        Assert.Equal((distance, distance), (Levenshtein.Distance(one, other), Levenshtein.Distance(other, one)));
}
