using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A public table: who sits there, how far it is, and by which rules it is played.</summary>
public sealed partial class GameIndexBar : Component, IRow<PublicListGame>
{
    const int MostSeats = 4;

    PublicListGame model = new();

    public required LocalizedText stateText { get; init; }
    public required SceneObject progress { get; init; }
    public required RoundedImage progressFill { get; init; }
    public required Label gameSpeed { get; init; }
    public required Label minLevel { get; init; }
    public required SceneObject unkickable { get; init; }
    public required SceneObject punishable { get; init; }
    public required SceneObject chatAvailable { get; init; }
    public required SceneObject chatNotAvailable { get; init; }
    public required SceneObject voiceTicketIcon { get; init; }

    /// <summary>All that a voice table does not tell.</summary>
    public required SceneObject gameInfoIcons { get; init; }
    public required Image balootQoyood { get; init; }

    public void UpdateGameIndex(PublicListGame game)
    {
        model = game;
        var players = game.players_info ?? [];
        for (var i = 0; i < MostSeats; i++)
        {
            var seat = Object.FindDeepChild($"Player{i}")!;
            seat.SetActive(i < game.num_players);
            var isTaken = i < players.Length && players[i].id > 0;
            seat.Children[0].SetActive(isTaken);
            if (isTaken)
                seat.GetInChildren<AvatarNewUI>(includeInactive: true)!.SetUser(players[i]);
        }
        voiceTicketIcon.SetActive(game.voice_chat);
        gameInfoIcons.SetActive(!game.voice_chat);
        stateText.Object.SetActive(!game.voice_chat);
        progress.SetActive(!game.voice_chat && game.state != "new_game");
        if (game.voice_chat)
            return;
        var isFull = players.Count(player => player.id > 0) >= game.num_players;
        stateText.Term =
            game.state == "new_game" ? "games.new_game"
            : isFull ? "games.full_game"
            : "games.in_progress";
        progressFill.FillAmount = game.percent_completed / 100;
        ShowRules(game.game_options ?? new(), game.by_level);
    }

    public void GoToGame() => GamesHelper.RedirectToGame(model.id, recording: false);

    void IRow<PublicListGame>.Show(PublicListGame item) => UpdateGameIndex(item);

    void ShowRules(PublicListGameGameOptions options, int? level)
    {
        var played = GameStore.GetGame(UniduxWrapper.State.GetState<GameListState>().gameName ?? "");
        gameSpeed.Object.Parent!.SetActive(played?.HasSpeedOption() != false);
        gameSpeed.Text = options.play_timeout switch
        {
            8 => "8",
            20 => "20",
            _ => "45",
        };
        unkickable.SetActive(options.no_kick_or_reseat == true);
        punishable.SetActive(options.punishable == true);
        chatAvailable.SetActive(options.free_chat);
        chatNotAvailable.SetActive(!options.free_chat);
        balootQoyood.Object.SetActive(played is { HasQoyod: true });
        balootQoyood.Color = options.qoyod_game == true ? Theme.Brass : Theme.Line;
        minLevel.Object.Parent!.SetActive(level >= 2);
        minLevel.Text = level?.ToString(CultureInfo.InvariantCulture) ?? "";
    }
}
