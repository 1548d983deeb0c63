/*
 * Covers how a device model is normalised, how a device is measured against the server's minimum
 * specs, and how advert details are formed for the log. The specs test scripts the whole machine,
 * then checks both the verdict and the reason that goes out over the monitoring socket.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Ads;

namespace Quorzel.Client.Tests.Ads;

public class DeviceTests
{
    /// <summary>
    /// The maker is put in front only if the model does not begin with it: "SM-A105F" gains
    /// "samsung", "Xiaomi_Redmi 9" gains nothing. The "C++ (x" row needs the maker matched as plain
    /// text, because its signs have a meaning in patterns. A model that equals its maker ends in a
    /// space.
    /// </summary>
    [Theory]
    [InlineData("samsung", "SM-A105F", "samsung sm-a105f")]
    [InlineData("Xiaomi", "Xiaomi_Redmi 9", "xiaomi redmi 9")]
    [InlineData("HUAWEI", " HUAWEI  Y6p (MED-LX9)", "huawei y6p med-lx9")]
    [InlineData("C++ (x", "C++ (x 5", "c++ (x 5")]
    [InlineData("Maker", "maker", "maker ")]
    [InlineData(null, null, "")]
    public void Models_are_named_in_one_way(string? maker, string? model, string name) =>
        Assert.Equal(name, DevicePerformanceHelper.NormalizeDeviceModel(maker, model));

    /// <summary>
    /// Limits are inclusive: 2000 free against a minimum of 2000 passes, 2001 fails. Where both the
    /// graphics card and the processor are blocked, only the first is reported.
    /// </summary>
    [Theory]
    [InlineData("{}", false, "")]
    [InlineData("""{"gpu_blocked": ["", " MALI-400 "], "cpu_blocked": ["weak"]}""", true, "gpu blocked")]
    [InlineData("""{"cpu_blocked": ["weak"]}""", true, "cpu blocked")]
    [InlineData("""{"known_device_models_blocked": ["acme one"]}""", true, "device model blocked")]
    [InlineData("""{"minimum_total_ram": 4001, "minimum_free_memory": 2000}""", true, "total ram below threshold")]
    [InlineData("""{"minimum_free_memory": 2001}""", true, "free ram below threshold")]
    [InlineData("""{"minimum_free_memory": 2000, "minimum_free_storage": 1001}""", true, "free storage below threshold")]
    public void A_device_is_as_strong_as_the_server_asks(string least, bool isBelow, string reason)
    {
        var disk = new MemoryDisk { Free = 1000 };
        var platform = Platform.InMemory() with
        {
            Device = new ScriptedDevice
            {
                Machine = new()
                {
                    Processor = "A Weak One",
                    Maker = "Acme",
                    Model = "Acme One",
                    TotalMemory = 4000,
                    FreeMemory = 2000,
                },
            },
            Data = new DataFolder(disk, "/data"),
        };
        ((MemoryWindow)platform.Window).CardName = "Mali-400 MP";
        using var host = new ClientHost(platform);
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new() { ads_device_min_specs_consts = Json.Read<AdsDeviceMinSpecs>(least) },
        };
        VarduneWebSocket.VARDUNE_URL = new("wss://monitor.example");
        Scenes.Place(new SceneObject("Telemetry") { Components = { new VarduneWebSocket() } });
        host.Frames();
        var socket = ((ScriptedWeb)platform.Web).Sockets[^1];
        // The reason is read from what this socket has sent, so it has to be open before the check
        // runs.
        socket.Accept();

        Assert.Equal(isBelow, DevicePerformanceHelper.IsBelowAdsMinSpecs());
        // A device that passes sends nothing, and one that fails sends a single message.
        Assert.Equal(isBelow ? [reason] : [], socket.Sent.Select(text => JObject.Parse(text)["meta"].ToText()));
    }

    /// <summary>
    /// The identifier handed in, "unit", wins over the "x" of the advert. Empty and zero fields are
    /// filtered out first, so only filled ones are compared.
    /// </summary>
    [Fact]
    public void An_advert_is_told_of_with_numbers_that_every_country_reads() =>
        Assert.Equal(
            """{"AdUnitIdentifier":"unit","AdFormat":"Rewarded","Revenue":"0.0012","ErrorCode":"NoFill"}""",
            new JObject(
                AdLoggingHelper
                    .FormAdInfo(new("x", "Rewarded") { Revenue = 0.0012m }, new("NoFill", ""), new() { ["AdUnitIdentifier"] = "unit" })
                    .Properties()
                    .Where(value => value.Value.ToText() != "" && value.Value.ToText() != "0")
            ).ToString(Newtonsoft.Json.Formatting.None)
        );
}
