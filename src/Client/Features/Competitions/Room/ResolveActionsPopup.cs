using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ResolveActionsPopup>("Competitions/ConfirmationPopUpNew")]
[assembly: Template<Quorzel.ResolveActionsPopup>("Competitions/ConfirmationPopUp")]
[assembly: Template<Quorzel.ObjectionPopUp>("Competitions/ObjectPopUp")]

namespace Quorzel;

/// <summary>The organizer says why he has decided so, and his decisions hold.</summary>
sealed class ResolveActionsPopup : PopupRenderer<ResolveActionsPopupParameters>, ITemplate
{
    const int Shortest = 30;

    public required ReasonField reason { get; init; }

    public static SceneObject Build()
    {
        var reason = new ReasonField(Shortest, "in_competition.resolve.submit");
        return reason.Panel(
            "ResolveActions",
            "rules",
            "in_competition.resolve.title",
            "in_competition.resolve.message",
            new ResolveActionsPopup { reason = reason }
        );
    }

    public override void OnPopupLoaded(ResolveActionsPopupParameters parameters) =>
        reason.Submitted.AddListener(text =>
        {
            CompetitionActions.ResolveOrgActions(parameters.CompId, text);
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateActiveTab(0));
            // In the newer room the table that was judged closes with it.
            if (SignedIn.Settings is { competition_new_tree_scene: true })
                PopupsScheduler.Dismiss("incomp_popup");
        });
}

public sealed class ResolveActionsPopupParameters
{
    public long CompId { get; set; }
}

/// <summary>A player says why a decision is wrong.</summary>
sealed class ObjectionPopUp : Component, ITemplate
{
    const int Shortest = 31;

    public static SceneObject Build()
    {
        var reason = new ReasonField(Shortest, "in_competition.object.submit");
        reason.Submitted.AddListener(text =>
        {
            if (UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { } competition)
                CompetitionActions.Objection(competition.id, text);
        });
        return reason.Panel(
            "Objection",
            "raise-hand",
            "in_competition.object.title",
            "in_competition.object.message",
            new ObjectionPopUp()
        );
    }
}

/// <summary>Some words of explanation, and a button that waits until there are enough of them.</summary>
sealed class ReasonField
{
    const int Longest = 300;
    const float Height = 280;

    readonly int shortest;

    public ReasonField(int shortest, string submitTerm)
    {
        this.shortest = shortest;
        Field = new("Reason", Height, Longest) { Term = "in_competition.reason.placeholder", IsFirst = true };
        Submit = new("Submit") { Term = submitTerm, Interactable = false };
        Field.Component.ValueChanged.AddListener(text => Submit.Interactable = IsEnough(text));
        Submit.Clicked.Add(() => Submitted.Raise(Field.Component.Text));
    }

    public TextArea Field { get; }

    public DesignButton Submit { get; }

    public UiEvent<string> Submitted { get; } = [];

    public bool IsEnough(string text) => text.Length >= shortest && text.Contains(' ', StringComparison.Ordinal);

    public SceneObject Panel(string name, string icon, string title, string message, Component popup) =>
        new PopupPanel(name, icon)
        {
            Components = { popup },
            Children = { PopupPanel.Header(title), PopupPanel.Line("Message", message, Theme.Body2, Theme.Mist), Field, Submit },
        };
}
