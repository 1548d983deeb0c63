namespace Quorzel.Models;

/// <summary>An entry of a club's activity list: a game or a competition.</summary>
public class ClubActivities
{
    public PublicListGame? gameModel;
    public Competition? competitionModel;

    public ClubActivities Clone() => new() { gameModel = gameModel?.Clone(), competitionModel = competitionModel?.Clone() };
}
