/*
 * Turns a table of spoken calls into named takes by way of Voice. Each row of calls gives two
 * entries, one ending in _ar and one in _en, while Turkish has a list of its own that covers only
 * the numbers from four to thirteen and the pass in Batak. Reading All goes through every row and
 * asks Voice for each call, even if the caller wants a single name.
 */
using Quorzel.Sounds;

[assembly: Recipes<CallSounds>]

namespace Quorzel.Sounds;

/// <summary>What players say at a table, for each language in a file of its own.</summary>
sealed class CallSounds : IRecipes
{
    /// <summary>
    /// Both texts are written for the ear and not for display: the English column has "kah wah" and
    /// "see rah", so that the voice says them rightly. The Arabic column is a phonetic spelling
    /// that uses both s and S, so letter case must be kept. A name must occur once, since two rows
    /// with the same one would claim the same path. Rows may share their words, as the two hokm
    /// calls do, and still get a take each.
    /// </summary>
    static readonly (string Name, string Arabic, string English)[] calls =
    [
        ("tarneeb_0", "s['ifR", "zero"),
        ("tarneeb_1", "w'a:Hid", "one"),
        ("tarneeb_2", "?iTn'a:n", "two"),
        ("tarneeb_3", "Tal'a:Ta", "three"),
        ("tarneeb_4", "?'aRbaAa", "four"),
        ("tarneeb_5", "X'amsa", "five"),
        ("tarneeb_6", "s'itta", "six"),
        ("tarneeb_7", "s'abAa", "seven"),
        ("tarneeb_8", "Tam'a:nija", "eight"),
        ("tarneeb_9", "t'isAa", "nine"),
        ("tarneeb_10", "A'aSaRa", "ten"),
        ("tarneeb_11", "?'aHada A'aSaR", "eleven"),
        ("tarneeb_12", "?'iTna: A'aSaR", "twelve"),
        ("tarneeb_13", "Tal'a:Tata A'aSaR", "thirteen"),
        ("hearts", "k'ubba", "hearts"),
        ("spades", "bast'u:ni:", "spades"),
        ("diamonds", "di:n'a:Ri:", "diamonds"),
        ("clubs", "sib'a:ti:", "clubs"),
        ("trix_king", "S'e:X alk'ubba", "king of hearts"),
        ("trix_queens", "alban'a:t", "queens"),
        ("trix_diamonds", "addi:n'a:Ri:", "diamonds"),
        ("trix_ltoosh", "allut['u:S", "tricks"),
        ("trix_latsheen", "allat[S'i:n", "tricks"),
        ("trix_trix", "t'Riks", "trix"),
        ("trix_tarneeb", "alH'ukum", "trump"),
        ("trix_complex", "k'ombliks", "complex"),
        ("kout_hearts", "h'a:s[", "hearts"),
        ("kout_spades", "sb'e:t", "spades"),
        ("kout_diamonds", "d'ajman", "diamonds"),
        ("kout_clubs", "S'iRja", "clubs"),
        ("kout_pass", "b'as", "pass"),
        ("kout_bab", "b'a:b", "baab"),
        ("kout_malzoom", "malz'u:m", "malzoom"),
        ("kout_bawn", "b'a:wan", "bahwan"),
        ("baloot_sun", "s['an", "sun"),
        ("baloot_hokm", "H'ukum", "hookum"),
        ("baloot_confirm_hokm", "H'ukum", "hookum"),
        ("baloot_tito", "t'i:tu:", "tee toe"),
        ("baloot_ashkal", "?'aSkal", "ashkal"),
        ("baloot_bas", "b'as", "pass"),
        ("baloot_wala", "w'ala:", "not me"),
        ("baloot_hearts", "h'a:s[", "hearts"),
        ("baloot_spades", "sb'e:t", "spades"),
        ("baloot_diamonds", "d'ajman", "diamonds"),
        ("baloot_clubs", "S'iRja", "clubs"),
        ("baloot_double_2", "d'abil", "double"),
        ("baloot_double_3", "TR'i:", "three"),
        ("baloot_double_4", "f'o:R", "four"),
        ("baloot_double_qahwa", "q'ahwa", "kah wah"),
        ("baloot_sira", "s'iRa:", "see rah"),
        ("baloot_50", "Xams'i:n", "fifty"),
        ("baloot_100", "m'ijja", "one hundred"),
        ("baloot_400", "?aRbaAm'ijja", "four hundred"),
        ("baloot_500", "Xamsum'ijja", "five hundred"),
        ("baloot_600", "sittum'ijja", "six hundred"),
        ("baloot_baloot", "bal'u:t", "bah loot"),
        ("estimation_dash", "d'a:S k'o:l", "dash call"),
        ("estimation_avoid", "?av'ojd", "avoid"),
        ("svndiamonds_bas", "b'as", "pass"),
        ("svndiamonds_jala", "ma: A'indi:", "no card"),
        ("svndiamonds_double", "d'abil", "double"),
        ("svndiamonds_three", "TR'i:", "treble"),
        ("svndiamonds_waraga", "w'aRaga", "one card"),
    ];

    /// <summary>
    /// The place in the list sets the number: index 0 becomes tarneeb_4_tr and index 9 becomes
    /// tarneeb_13_tr. A word added in front or in the middle would shift the names of those after
    /// it, so the order must stay unbroken.
    /// </summary>
    static readonly string[] turkish = ["dört", "beş", "altı", "yedi", "sekiz", "dokuz", "on", "on bir", "on iki", "on üç"];

    /// <summary>Batak is played in Turkish everywhere.</summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            .. calls.Select(call => ($"InGame/{call.Name}_ar", Voice.Arabic(call.Arabic))),
            .. calls.Select(call => ($"InGame/{call.Name}_en", Voice.English(call.English))),
            .. turkish.Select((number, i) => ($"InGame/tarneeb_{i + 4}_tr", Voice.Turkish(number))),
            ("InGame/batak_pass", Voice.Turkish("pas")),
        ];
}
