using System.Text.Json.Nodes;

namespace Quorzel.Animations;

/// <summary>The waves on the radio: bars that swing each in its own time, lie low when it is off, and sink when it is stopped.</summary>
static class RadioWaves
{
    const int Gap = 24;
    const double Low = .08;
    static readonly int[] heights = [24, 44, 30, 62, 96, 70, 120, 158, 110, 74, 132, 172, 128, 84, 150, 112, 64, 92, 52, 70, 34, 48, 22];

    public static JsonObject Draw()
    {
        var bars = Enumerable.Range(0, heights.Length).ToList();
        return new()
        {
            ["size"] = new JsonArray(heights.Length * Gap, heights.Max() + 12),
            ["bones"] = new JsonArray([
                .. bars.Select(bar => new JsonObject
                {
                    ["name"] = $"{bar}",
                    ["place"] = new JsonArray((bar - heights.Length / 2) * Gap, 0),
                    ["scale"] = Scale(Low),
                }),
            ]),
            ["slots"] = new JsonArray([
                .. bars.Select(bar => new JsonObject
                {
                    ["name"] = $"{bar}",
                    ["bone"] = $"{bar}",
                    ["part"] = "bar",
                }),
            ]),
            ["skins"] = new JsonObject { ["default"] = new JsonObject { ["bar"] = new JsonObject() } },
            ["animations"] = new JsonObject
            {
                ["off"] = Motion(bars, static (_, _) => Low, seconds: .4, steps: 1),
                ["on 1"] = Motion(bars, Swing, seconds: 6, steps: 16),
                ["on 2"] = Motion(bars, static (bar, step) => Swing(heights.Length - 1 - bar, step), seconds: 6, steps: 16),
                ["tuning"] = Motion(
                    bars,
                    static (bar, step) => Low + .5 * Math.Pow(Math.Sin(Math.PI * (bar / 23.0 - step / 8.0)), 4),
                    seconds: 1.2,
                    steps: 8
                ),
                ["sink 1"] = Motion(bars, Sink, seconds: .5, steps: 2),
                ["sink 2"] = Motion(bars, Sink, seconds: .7, steps: 2),
            },
        };
    }

    /// <summary>Ends as it began, so that one may follow the other.</summary>
    static double Swing(int bar, int step) =>
        heights[bar] / 100.0 * (.62 + .38 * Math.Cos(2 * Math.PI * (step * (6 + bar * 3 % 5) / 16.0 + bar * .37)));

    static double Sink(int bar, int step) => step == 0 ? heights[bar] / 200.0 : Low;

    static JsonObject Motion(List<int> bars, Func<int, int, double> height, double seconds, int steps) =>
        new()
        {
            // Keys are counted from how the bone lies at rest.
            ["bones"] = new JsonObject(
                bars.Select(bar =>
                    KeyValuePair.Create<string, JsonNode?>(
                        $"{bar}",
                        new JsonObject
                        {
                            ["scale"] = new JsonArray([
                                .. Enumerable
                                    .Range(0, steps + 1)
                                    .Select(step => new JsonArray(
                                        Math.Round(seconds * step / steps, 3),
                                        1,
                                        Math.Round(height(bar, step) / Low, 2)
                                    )),
                            ]),
                        }
                    )
                )
            ),
        };

    static JsonArray Scale(double height) => new(1, height);
}
