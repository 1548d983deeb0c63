using Newtonsoft.Json.Linq;
using static Quorzel.RegularGamesActions;

namespace Quorzel;

// What a game lets its players choose.
public sealed partial class NewGamePopUp
{
    static readonly int[] speed = [45, 20, 8],
        chessTimes = [300, 600, 900],
        goals = [2, 3, 4, 5];

    static readonly Dictionary<string, int[]> finalScores = new()
    {
        ["Vavader"] = [31, 41, 61],
        ["Tarneeb400"] = [41, 31],
        ["TarneebEgyptian"] = [31, 41],
        ["KoutBo4"] = [101, 51],
    };

    static readonly Dictionary<string, int[]> gamesHaveRoundsNumOption = new() { ["Estimation"] = [10, 18], ["Batak"] = [3, 5, 9] };

    static readonly Dictionary<string, int[]> leastMelds = new() { ["Concan"] = [71, 51], ["HandDavovPartnerNew"] = [51, 75] };

    void RenderOptions()
    {
        var (module, settings) = (GameStore.GetGame(gameName), SignedIn.Settings);
        createGameButton.interactable = gameName != "";

        Offer(finalScoreOption, finalScores.GetValueOrDefault(gameName), 0, "final_score");
        Offer(chessGlobalTimerOption, gameName == "Chess" ? chessTimes : null, 1, "chess_player_time", static seconds => seconds / 60);
        Offer(
            shootItNumberOfGoalsOption,
            gameName == "ShootIt" && settings is { shoot_it_enable_game_options_goals: true } ? goals : null,
            0,
            "max_goals"
        );
        Offer(
            numOfRoundsOption,
            gameName != "Estimation" || settings is { show_estimation_mini_bola: true }
                ? gamesHaveRoundsNumOption.GetValueOrDefault(gameName)
                : null,
            1,
            "num_rounds"
        );

        // The server has usual values of its own for these.
        var hasSpeed =
            module?.HasSpeedOption() == true && (gameName != "ShootIt" || settings is { shoot_it_enable_game_options_speed: true });
        Offer(gameSpeed, hasSpeed ? speed : null, Array.IndexOf(speed, module?.UsualSpeed), "play_timeout", isWrittenAtOnce: false);
        Offer(minNzoolOption, leastMelds.GetValueOrDefault(gameName), 0, "min_nzool", isWrittenAtOnce: false);
        OfferQoyod();
        OfferPlayers(module);
        OfferSharedOptions();

        if (voiceGame)
        {
            ShowPrivateType(false);
            voiceChatToggle.isOn = true;
        }
        WriteToggles();
    }

    /// <param name="values">None hides the row.</param>
    /// <param name="shown">What players read, if not the value itself.</param>
    void Offer(
        QuorzelGenericSegmentedButton choice,
        int[]? values,
        int start,
        string key,
        Func<int, int>? shown = null,
        bool isWrittenAtOnce = true
    )
    {
        choice.Object.Parent!.SetActive(values is not null);
        if (values is null)
            return;
        choice.Offer(shown is null ? values : [.. values.Select(shown)], start, index => Write(values[index], key));
        if (isWrittenAtOnce)
            Write(values[start], key);
    }

    void OfferQoyod()
    {
        balootQoyodOption.Object.Parent!.SetActive(GameStore.GetGame(gameName) is { HasQoyod: true });
        balootQoyodOption.currentIndex = 1;
        balootQoyodOption.OnValueChange(index => Write(index == 0 ? "true" : "false", "qoyod"));
    }

    void OfferPlayers(Games.Core.Game? module)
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

    void OfferSharedOptions()
    {
        foreach (var earlier in optionsParent.GetAllInChildren<GameOptionRenderer>(includeInactive: true))
            earlier.Object.DestroyNow();
        if (GamesHelper.IsInTrixFamily(gameName) && SignedIn.Settings is { trix_close_doubled_cards_friendly: true })
            GameOptionsHelper.SetupCloseDoubledCards(Write, optionsParent, 1, "new_game_popup", useTextMesh: false);
        GameOptionsHelper.SetupBrazilianOptions(Write, gameName, optionsParent, 1, useTextMesh: false);
    }

    void Write(JToken value, string key) => state[GameOptions]![key] = value;
}
