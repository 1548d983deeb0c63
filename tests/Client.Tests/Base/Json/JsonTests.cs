/*
 * Checks the client's JSON handling: lenient conversion of single values, refusal of broken or
 * oversized texts, vectors as arrays, triples as tuples, and numbers that do not depend on the
 * language. Sample and Body are the models read here. With Sample a bad value costs just its own
 * field, while with Body a bad vector makes the whole read fail.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests;

public class JsonTests
{
    [Fact]
    public void A_value_of_another_kind_is_converted_or_left_out_alone()
    {
        var sample = Json.Read<Sample>(
            """
            {
                "count": "12", "flag": 1, "name": 5, "ratio": "2.5", "moment": "2024-01-02T03:04:05Z",
                "kept": "", "also_kept": null, "broken": {"deep": [1, 2]}, "numbers": [1, "x", 3], "tree": {"date": "2024-01-02T03:04:05Z"},
                "inner": {"count": [[7]], "NAME": "case-blind"}, "last": "read"
            }
            """
        )!;

        Assert.Equal((12, true, "5", 2.5f), (sample.count, sample.flag, sample.name, sample.ratio));
        Assert.Equal(new DateTime(2024, 1, 2, 3, 4, 5, DateTimeKind.Utc), sample.moment);
        // Null and an object cannot become an integer, so the initial 9 stays instead of turning
        // into 0.
        Assert.Equal((9, 9, 9), (sample.kept, sample.also_kept, sample.broken));
        // The unreadable element is dropped, not the list.
        Assert.Equal([1, 3], sample.numbers);
        // The date stays the text it was. Json.NET would by default make a date of it and give it
        // back in another format.
        Assert.Equal("2024-01-02T03:04:05Z", (string?)sample.tree!["date"]);
        Assert.Equal((0, "case-blind"), (sample.inner!.count, sample.inner.name));
        // Stands last in the text, so reading it proves that the unusable nested values before it
        // were skipped to their very end.
        Assert.Equal("read", sample.last);
    }

    /// <summary>
    /// An array where an object is wanted, a second document after the first, and a text that
    /// breaks off.
    /// </summary>
    [Theory]
    [InlineData("[1]")]
    [InlineData("{} {}")]
    [InlineData("""{"count": """)]
    public void What_is_wrong_as_a_whole_is_refused(string text) => Assert.ThrowsAny<JsonException>(() => Json.Read<Sample>(text));

    [Theory]
    [InlineData("0,")]
    [InlineData("{},")]
    [InlineData("""{"a":[]},""")]
    public void Countless_small_values_do_not_fill_the_memory(string part)
    {
        // A million copies and a final 0, which makes the last comma valid, so the text is refused
        // for its amount and not for its syntax.
        var text = $"[{new StringBuilder().Insert(0, part, 1_000_000)}0]";
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.False(Json.TryParse(text, out _));
        // The counter covers what this thread has allocated, even if it has been collected since.
        // The text was built before the first reading, so the limit of 104,857,600 bytes applies
        // to the parsing alone.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100 << 20);
    }

    /// <summary>
    /// The position is divided by 100 and the direction is not: 150 becomes 1.5 in one and stays
    /// 150 in the other. A single number is too few and gives zero, a missing third is 0, and a
    /// fourth is ignored.
    /// </summary>
    [Theory]
    [InlineData("[150, -50]", 1.5f, -0.5f, 150, -50, 0)]
    [InlineData("[7]", 0, 0, 0, 0, 0)]
    [InlineData("[1, 2, 3, 4]", 0.01f, 0.02f, 1, 2, 3)]
    public void Vectors_travel_as_arrays(string array, float x, float y, float unscaledX, float unscaledY, float unscaledZ)
    {
        var body = Json.Read<Body>($$"""{"position": {{array}}, "direction": {{array}}}""")!;

        Assert.Equal(new Vector2(x, y), body.position);
        Assert.Equal(new Vector3(unscaledX, unscaledY, unscaledZ), body.direction);
    }

    /// <summary>
    /// Writing does not undo the division by 100: a position of 1.5 goes out as 1.5 and would be
    /// read back as 0.015.
    /// </summary>
    [Fact]
    public void Vectors_are_written_unscaled() =>
        Assert.Equal(
            """{"position":[1.5,2.0],"direction":[1.0,2.0,3.0]}""",
            Json.Write(new Body { position = new(1.5f, 2), direction = new(1, 2, 3) })
        );

    [Theory]
    [InlineData("5")]
    [InlineData("null")]
    [InlineData("""["a", 2]""")]
    public void A_model_without_a_readable_vector_is_refused(string position) =>
        Assert.ThrowsAny<JsonException>(() => Json.Read<Body>($$"""{"position": {{position}}}"""));

    [Fact]
    public void Triples_are_read_as_tuples()
    {
        // Items are converted to the type of their place, here the number 1 to text and the text 2
        // to a number. A list of two items is refused.
        Assert.Equal(
            [("a", "1", 2u)],
            JsonConvert.DeserializeObject<List<(string?, string?, uint)>>("""[["a", 1, "2"]]""", new DeserializerJSONTuple())!
        );
        Assert.ThrowsAny<JsonException>(() =>
            JsonConvert.DeserializeObject<List<(string?, string?, uint)>>("""[["a", 1]]""", new DeserializerJSONTuple())
        );
    }

    [Fact]
    public void Numbers_have_a_decimal_point_in_every_language()
    {
        var before = CultureInfo.CurrentCulture;
        // French has a decimal comma, so a parser that followed the current culture would stumble
        // over 2.5 and accept 2,5.
        CultureInfo.CurrentCulture = new CultureInfo("fr-FR");
        try
        {
            Assert.Equal(2.5f, ParserHelper.ToGlobalFloat("2.5"));
            Assert.Equal(2.5, ParserHelper.ToGlobalDouble(new JValue("2.5")));
            // A JSON null gives the fallback; null without a fallback gives null.
            Assert.Equal(3, ParserHelper.ToGlobalFloat(JValue.CreateNull(), 3));
            Assert.Null(ParserHelper.ToGlobalFloat(null));
            Assert.Throws<FormatException>(() => ParserHelper.ToGlobalFloat("2,5"));
        }
        finally
        {
            // Put back even after a failed assertion, or later tests on this thread might run in
            // French.
            CultureInfo.CurrentCulture = before;
        }
    }

#pragma warning disable CS0649 // The JSON reader assigns them.
    class Sample
    {
        public int count;
        public bool flag;
        public string? name;
        public float ratio;
        public DateTime moment;
        /// <summary>
        /// Starting at 9 and not 0 tells a field that was left alone from one that was set to the
        /// default of its type.
        /// </summary>
        public int kept = 9;
        public int also_kept = 9;
        public int broken = 9;
        public List<int>? numbers;
        public JObject? tree;
        public Sample? inner;
        public string? last;
    }
#pragma warning restore CS0649

    class Body
    {
        [JsonConverter(typeof(RapierVectorConvertor))]
        public Vector2 position;

        [JsonConverter(typeof(RapierVectorConvertorUnscaled))]
        public Vector3 direction;
    }
}
