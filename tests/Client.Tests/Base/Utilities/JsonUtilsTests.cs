using Helpers;

namespace Quorzel.Client.Tests.Utilities;

public class JsonUtilsTests
{
    [Theory]
    [InlineData("{\"4\":1,\"5\":2}", true)]
    [InlineData("{\"4\":1}", false)]
    [InlineData("{\"5\":1,\"name\":2}", null)]
    [InlineData("{\"5\":", null)]
    public void Ids_are_found_among_member_names(string json, bool? expected)
    {
        using var host = new TestHost();
        if (expected == null)
            host.ExpectError("Error parsing JSON: ");
        Assert.Equal(expected == true, JSONUtils.ContainsId(json, 5));
    }

    [Theory]
    [InlineData("items", 2)]
    [InlineData("others", 0)]
    public void What_is_read_arrives_a_frame_later(string property, int count)
    {
        using var host = new TestHost();
        List<int>? items = null;
        var calls = 0;
        JSONUtils.DeserializeJSONAsync<List<int>>("{\"items\":[1,2]}", property, read => (items, calls) = (read, calls + 1));
        Assert.Equal(0, calls);
        host.Frames(2);
        Assert.Equal((1, count), (calls, items?.Count ?? 0));
    }
}
