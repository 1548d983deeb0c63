using System.Globalization;
using Newtonsoft.Json.Linq;
using static Quorzel.RegularGamesActions;

namespace Quorzel;

// What may be chosen before playing. It is remembered for the next time.
public sealed partial class PlayNowPopUp
{
    public required QuorzelGenericSegmentedButton balootOptions { get; init; }
    public required QuorzelGenericSegmentedButton estimationOptions { get; init; }
    public required QuorzelGenericSegmentedButton numOfPlayersOption { get; init; }

    /// <summary>Holds the rows of all options.</summary>
    public required SceneObject optionsParent { get; init; }

    void OfferOptions()
    {
        OfferQoyod();
        OfferRounds();
        OfferPlayers();
        GameOptionsHelper.Offer(Module?.ChoicesFor(ChosenFor.PlayNow) ?? [], Choose, optionsParent, 0, "play_now_popup");
        optionsParent.SetActive(optionsParent.Children.Any(row => row.ActiveSelf));
    }

    void OfferQoyod()
    {
        var isOffered = Module is { HasQoyod: true };
        balootOptions.Object.Parent!.SetActive(isOffered);
        if (!isOffered)
            return;
        var isOn = StorageHelper.ReadStorage(StorageHelper.PlayQoyodOption) is not ("" or "false");
        balootOptions.currentIndex = isOn ? 0 : 1;
        Apply(balootOptions.currentIndex);
        balootOptions.OnValueChange(Apply);

        void Apply(int index)
        {
            var text = index == 0 ? "true" : "false";
            StorageHelper.WriteStorage(StorageHelper.PlayQoyodOption, text);
            gameProperties[GameOptions]!["qoyod"] = text;
        }
    }

    void OfferRounds()
    {
        var offered = Module?.Choices.FirstOrDefault(static choice => choice.Key == "num_rounds");
        var chosen = offered is null ? null : Module!.ChosenOptions?["num_rounds"];
        estimationOptions.Object.Parent!.SetActive(chosen is not null);
        if (chosen is null)
            return;
        int[] counts = [.. offered!.Values.Select(static value => (int)value)];
        Apply((int)chosen);
        estimationOptions.Offer(counts, Math.Max(0, Array.IndexOf(counts, (int)chosen)), index => Apply(counts[index]));

        void Apply(int rounds)
        {
            StorageHelper.WriteStorage(StorageHelper.EstimationRoundsOption, rounds.ToString(CultureInfo.InvariantCulture));
            gameProperties[GameOptions]!["num_rounds"] = rounds;
        }
    }

    void OfferPlayers()
    {
        var usual = Module?.GetDefaultNumOfPlayers();
        var counts = Module?.NumOfPlayersOptions() ?? [];
        numOfPlayersOption.Object.Parent!.SetActive(usual is not null && counts.Length > 0);
        if (usual is null || counts.Length == 0)
            return;
        var key = StorageHelper.GetPlayersOptionName(currentGameName);
        var count = StorageHelper.ES3_Load(key, usual.Value);
        Choose(count, "num_players");
        numOfPlayersOption.Offer(counts, Math.Max(0, Array.IndexOf(counts, count)), index =>
        {
            Choose(counts[index], "num_players");
            StorageHelper.ES3_Save(key, counts[index]);
        });
    }

    void Choose(JToken value, string key)
    {
        if (extraOptions[GameOptions] is not JObject options)
            extraOptions[GameOptions] = options = [];
        options[key] = value;
        gameProperties[GameOptions]![key] = value;
    }
}
