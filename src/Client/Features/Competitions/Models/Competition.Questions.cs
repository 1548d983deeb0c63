namespace Quorzel.Models;

public partial class Competition
{
    /// <summary>The tab of the competitions list that shows it.</summary>
    public string FilterState() =>
        round switch
        {
            0 => "New",
            >= 1 => "InProgress",
            -1 => "Finished",
            _ => "",
        };

    public CompetitionGame? GetCompetitionGame(long gameId) => competition_games?.Find(game => game.game_id == gameId);

    public bool IsQuickCompetition() => quick == true;

    public bool IsRoomCompetition() =>
        game_module != null
        && SignedIn.Settings?.shown_rooms_game_modules?.Contains(game_module) == true
        && !string.IsNullOrEmpty(room_data?.index_image);

    public bool IsClubOnly() => group?.IsClub() == true;

    public bool IsPartyCompetition() => group?.IsParty() == true;

    /// <summary>Copies the people, games and logs; how it presents itself and what it grants is shared.</summary>
    public Competition Clone()
    {
        var copy = (Competition)MemberwiseClone();
        copy.sponsor = sponsor?.Clone();
        copy.user = user?.Clone();
        copy.organizer = organizer?.Clone();
        copy.group = group?.Clone();
        copy.join_requests = join_requests?.ConvertAll(request => request.Clone());
        copy.players = players?.ConvertAll(player => player.Clone());
        copy.competition_users = competition_users?.ConvertAll(player => player.Clone());
        copy.competition_logs = competition_logs?.ConvertAll(entry => entry.Clone());
        copy.competition_games = competition_games?.ConvertAll(game => game.Clone());
        copy.organizer_actions = organizer_actions?.ConvertAll(action => action.Clone());
        return copy;
    }
}
