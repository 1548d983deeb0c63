using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What the organizer has decided about players after a complaint. It holds once he has given a reason.</summary>
sealed class ActionsRenderer : Component
{
    public required ItemList<CompetitionOrganizerAction, OrganizerActionRow> List { get; init; }
    public required DesignButton resolveButton { get; init; }

    public static SceneObject Build()
    {
        var (list, resolve) = (
            new ItemList<CompetitionOrganizerAction, OrganizerActionRow>(),
            new DesignButton("ResolveButton") { Term = "in_competition.resolve" }
        );
        var actions = new ActionsRenderer { List = list, resolveButton = resolve };
        resolve.Clicked.Add(Resolve);
        return new Column("OrganizerActions", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                actions,
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                new ListView("Actions", list) { Empty = new NothingHere("rules", "in_competition.decisions.none") },
                resolve,
            },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().CurrentCompetition,
            competition => List.Data.Update(competition?.organizer_actions ?? [], action => action.id)
        );

    static void Resolve()
    {
        if (UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is not { organizer_actions: not null } competition)
            return;
        PopupsScheduler.Show(
            new BasePopup<ResolveActionsPopupParameters>("comp_confirmation_popup")
            {
                TemplatePath = SignedIn.Settings is { competition_new_tree_scene: true }
                    ? "Competitions/ConfirmationPopUpNew"
                    : "Competitions/ConfirmationPopUp",
                Parameters = { CompId = competition.id },
            }
        );
    }
}

sealed class OrganizerActionRow : Component, IRow<CompetitionOrganizerAction>
{
    const float PictureSize = 96;

    public required PlayerName login { get; init; }
    public required PlayerPicture avatar { get; init; }
    public required Label text { get; init; }
    public required IconButton withdraw { get; init; }

    public static SceneObject Build()
    {
        var text = Theme.Body2.Label(Theme.Mist);
        text.Wraps = false;
        var row = new OrganizerActionRow
        {
            login = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            avatar = new(PictureSize),
            text = text,
            withdraw = new("Withdraw", "undo"),
        };
        return new ListRow("Action")
        {
            Height = ListRow.TwoLines,
            Start = row.avatar,
            End = { row.withdraw },
            Components = { row },
            Texts = { row.login, new Words("Action", text, atStart: true) },
        };
    }

    public void Show(CompetitionOrganizerAction action)
    {
        var user = UniduxWrapper
            .State.GetState<CompetitionState>()
            .CurrentCompetition?.players?.Find(player => player.user?.id == action.user_id)
            ?.user;
        avatar.Object.SetActive(user is not null);
        if (user is not null)
        {
            avatar.Component.SetUser(user);
            login.Component.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        }
        text.Text = action.action switch
        {
            "refund" => I18n.T("in_competitions.actions.refund"),
            "ban" => I18n.T(
                "in_competitions.actions.ban",
                new Dictionary<string, string>
                {
                    ["DAYS"] = (action.info?.duration ?? 0).ToString(CultureInfo.InvariantCulture),
                    ["REASON"] = I18n.T("competitions.popups.ban.ban_reason." + action.info?.reason, applyRTL: false),
                },
                count: action.info?.duration
            ),
            _ => I18n.T("in_competitions.actions.set_winner"),
        };
        withdraw.Component.OnClick(() => CompetitionActions.DeleteOrgAction(action.competition_id, action.id));
    }
}
