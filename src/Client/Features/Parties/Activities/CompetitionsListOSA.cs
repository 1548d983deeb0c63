using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Actions;

namespace Quorzel.Parties.Views;

/// <summary>What the open party has on. It asks anew whenever it comes into sight.</summary>
sealed class CompetitionsListOSA : Component
{
    public required ItemList<Competition, CompetitionBox> List { get; init; }
    public required ListState View { get; init; }

    public static SceneObject Build()
    {
        var list = new ItemList<Competition, CompetitionBox>();
        var view = new ListView("Competitions", list) { Empty = new NothingHere("trophy", "parties.no_competitions") };
        var competitions = new CompetitionsListOSA { List = list, View = view.Component };
        view.Pulled.Add(competitions.FetchCompetitionsList);
        view.Components.Add(competitions);
        return view;
    }

    public void FetchCompetitionsList()
    {
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is { } party)
            PartyActions.FetchCompetitionsList(party.id, SetCompetitionsList);
    }

    protected override void WhenEnabled()
    {
        View.IsLoading = true;
        FetchCompetitionsList();
    }

    void SetCompetitionsList(List<Competition> competitions)
    {
        if (this != null)
            List.Data.Reset(competitions);
    }
}
