/*
 * Reads a PopupParams bag into a small typed class through TryRead. Limit may be null, but its
 * entry has to be there, so the first read fails in every row and the second depends on the
 * values: "5" and 5.0 both arrive as 5, while the extra Other does no harm.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Popups;

public sealed class PopupParamsTests
{
    sealed class Wanted
    {
        public string? Name { get; set; }
        public int Count { get; set; }
        public long? Limit { get; set; }
    }

    [Theory]
    [InlineData("tea", 5, null, true)]
    [InlineData("tea", "5", null, true)]
    [InlineData(null, 5.0, null, true)]
    [InlineData("tea", null, null, false)]
    [InlineData("tea", "many", null, false)]
    [InlineData("tea", 5, 6L, false)]
    public void Parameters_load_when_all_are_there_and_fit(string? name, object? count, object? limit, bool loads)
    {
        var given = new PopupParams().Set("Name", name).Set("Count", count).Set("Other", 1);
        Assert.False(given.TryRead<Wanted>(out _));
        Assert.Equal(loads, given.Set("Limit", limit).TryRead<Wanted>(out var read));
        if (loads)
            Assert.Equal((name, 5), (read!.Name, read.Count));
    }
}
