using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What competitions ask of the server. Answers go to the store, or into a popup.</summary>
public sealed partial class CompetitionActions : Component
{
    /// <summary>The one that the player wants to see: an answer about another comes too late.</summary>
    static readonly PerRun<long> wanted = new(() => 0);

    static CompetitionState Slice => UniduxWrapper.State.GetState<CompetitionState>();

    /// <summary>Lists those of the chosen game.</summary>
    public static void GetCompetitions(Action? onFailure, Action? onSuccess)
    {
        var game = Slice.gameModule;
        QuorzelHandlers.HTTPRequestHandler($"api/v3/competitions/competitions?g={Uri.EscapeDataString(game ?? "")}", (_, response) =>
        {
            if (game != Slice.gameModule)
                return;
            if (Read<CompetitionsApi>(response) is not { } list)
            {
                LogFailure(response);
                onFailure?.Invoke();
                return;
            }
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetitionList(list));
            onSuccess?.Invoke();
        });
    }

    public static void GetMyCompetitions(Action? onFailure = null) =>
        QuorzelHandlers.HTTPRequestHandler(
            "api/v3/competitions/my_comps",
            "post",
            new JObject { ["game_modules"] = new JArray(LocalConsts.localGames) },
            (_, response) =>
            {
                if (Read<CompetitionsApi>(response) is { } list)
                    UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateMyCompetitionList(list.competitions));
                else
                {
                    LogFailure(response);
                    onFailure?.Invoke();
                }
            }
        );

    /// <summary>Shows a competition in its room, which is empty until the answer.</summary>
    public static void GetCompetition(long id)
    {
        wanted.Value = id;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(null));
        QuorzelHandlers.HTTPRequestHandler($"competitions/{id}", (_, response) =>
        {
            if (wanted.Value != id)
                return;
            if (Read<Competition>(response) is { } competition)
            {
                Open(competition);
                return;
            }
            LogFailure(response);
            if (Slice.CurrentCompetition is null && OurSceneManager.GetActiveScene() is "InCompetition" or "InCompetitionNew")
                OurSceneManager.GetBack();
            // The way back would close what it says.
            QuorzelAPI.HandleErrors(response);
        });
    }

    public static void GoToCompetition(Competition competition)
    {
        wanted.Value = competition.id;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(null));
        Open(competition);
    }

    /// <summary>The answer comes as the command "org_rating_leaderboard".</summary>
    public static void RequestOrganizerLeaderboard() =>
        OurWebSocket.Instance?.Send("vorel", "leaderboard", new JArray(Slice.gameModule ?? "", "org_rating"));

    public static void GoToHome() => OurSceneManager.GoToHome();

    static void Open(Competition competition)
    {
        Analytics.Log($"Loaded Comp: {competition.id}, state: {competition.state}");
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(competition));
        LocationHelper.SendLocation();
    }

    /// <param name="then">Once the room is on display.</param>
    internal static void GoToRoom(long id, Action? then = null) => Routes.OpenThen("InCompetition", () =>
        {
            GetCompetition(id);
            then?.Invoke();
        });
}
