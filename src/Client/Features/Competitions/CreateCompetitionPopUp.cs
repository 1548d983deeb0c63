[assembly: Quorzel.Entry<Quorzel.CreateCompetitionPopUp>(order: 5)]

namespace Quorzel;

/// <summary>Above the list of competitions: opens the form for one's own.</summary>
sealed class CreateCompetitionPopUp : HeaderButton
{
    public override string Icon => "plus";

    public override string Term => "competitions.create.title";

    public override bool IsOffered => OurSceneManager.GetActiveScene() == CompetitionActions.ListScreen;

    public override void Press()
    {
        CompetitionsAnalytics.LogInAppButton("Create Competition Attempt", "All Competitions");
        if (SignedIn.User is { } user)
            CompetitionsHelper.CheckCreatePermission(user, showNewCompsCreationPopup: false, orderedFrom: "");
    }
}
