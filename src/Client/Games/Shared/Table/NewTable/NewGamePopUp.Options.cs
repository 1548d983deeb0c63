using Newtonsoft.Json.Linq;
using static Quorzel.RegularGamesActions;

namespace Quorzel;

// What a game lets its players choose.
public sealed partial class NewGamePopUp
{
    static readonly JToken[] speed = [45, 20, 8];

    Dictionary<string, QuorzelGenericSegmentedButton> ChoiceRows =>
        new()
        {
            ["final_score"] = finalScoreOption,
            ["chess_player_time"] = chessGlobalTimerOption,
            ["max_goals"] = shootItNumberOfGoalsOption,
            ["num_rounds"] = numOfRoundsOption,
            ["min_nzool"] = minNzoolOption,
        };

    void RenderOptions()
    {
        var module = GameStore.GetGame(gameName);
        TableChoice[] choices = [.. module?.ChoicesFor(ChosenFor.NewTable) ?? []];
        createGameButton.interactable = gameName != "";
        foreach (var (key, row) in ChoiceRows)
            Offer(row, choices.FirstOrDefault(choice => choice.Key == key && !choice.IsRemembered));

        Offer(
            gameSpeed,
            module?.HasSpeedOption() == true ? new("play_timeout", speed) { Usual = module.UsualSpeed, IsSentOnceChosen = true } : null
        );
        OfferQoyod();
        OfferPlayers(module);
        OfferNewer(choices);

        if (voiceGame)
        {
            ShowPrivateType(false);
            voiceChatToggle.isOn = true;
        }
        WriteToggles();
    }

    /// <param name="choice">None hides the row.</param>
    void Offer(QuorzelGenericSegmentedButton row, TableChoice? choice)
    {
        row.Object.Parent!.SetActive(choice is not null);
        if (choice is null)
            return;
        row.Offer([.. choice.Values.Select(value => (int)value / choice.Unit)], choice.UsualIndex, index =>
            Write(choice.Values[index], choice.Key)
        );
        if (!choice.IsSentOnceChosen)
            Write(choice.Usual, choice.Key);
    }

    void OfferQoyod()
    {
        balootQoyodOption.Object.Parent!.SetActive(GameStore.GetGame(gameName) is { HasQoyod: true });
        balootQoyodOption.currentIndex = 1;
        balootQoyodOption.OnValueChange(index => Write(index == 0 ? "true" : "false", "qoyod"));
    }

    void OfferPlayers(Game? module)
    {
        var usual = module?.GetDefaultNumOfPlayers();
        numOfPlayersOption.Object.Parent!.SetActive(usual is not null);
        if (usual is null)
            return;
        var counts = module!.NumOfPlayersNewGameOptions();
        var key = StorageHelper.GetPlayersOptionName(gameName);
        // One that is no longer offered is sent all the same.
        var count = StorageHelper.ES3_Load(key, usual.Value);
        state["num_players"] = count;
        numOfPlayersOption.Offer(counts, Math.Max(0, Array.IndexOf(counts, count)), index =>
        {
            state["num_players"] = counts[index];
            StorageHelper.ES3_Save(key, counts[index]);
        });
    }

    /// <summary>What the form has no row for.</summary>
    void OfferNewer(IEnumerable<TableChoice> choices)
    {
        foreach (var earlier in optionsParent.GetAllInChildren<GameOptionRenderer>(includeInactive: true))
            earlier.Object.DestroyNow();
        GameOptionsHelper.Offer(
            choices.Where(choice => choice.IsRemembered || !ChoiceRows.ContainsKey(choice.Key)),
            Write,
            optionsParent,
            1,
            "new_game_popup"
        );
    }

    void Write(JToken value, string key) => state[GameOptions]![key] = value;
}
