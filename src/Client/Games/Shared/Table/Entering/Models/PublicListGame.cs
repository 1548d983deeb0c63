namespace Quorzel.Models;

/// <summary>A table that is open to join.</summary>
public class PublicListGame
{
    public long id;
    public string? state;
    public int num_players;
    public int? by_level;
    public float percent_completed;
    public string? game_module;
    public bool voice_chat;
    public PublicListGameUser[]? players_info;
    public PublicListGameGameOptions? game_options;

    public PublicListGame Clone()
    {
        var copy = (PublicListGame)MemberwiseClone();
        copy.game_options = game_options?.Clone();
        copy.players_info = players_info?.Select(player => player.Clone()).ToArray();
        return copy;
    }
}

public class PublicListGameGameOptions
{
    public int play_timeout;
    public bool? no_kick_or_reseat;
    public bool? punishable;
    public bool free_chat;
    public bool? qoyod_game;

    public PublicListGameGameOptions Clone() => (PublicListGameGameOptions)MemberwiseClone();
}

public class PublicListGameUser
{
    public int id;
    public string? avatar;

    public PublicListGameUser Clone() => (PublicListGameUser)MemberwiseClone();
}
