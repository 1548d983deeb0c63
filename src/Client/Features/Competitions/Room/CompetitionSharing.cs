using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The short ways to ask others to the open competition. The server offers each of them; without any the row takes no room.</summary>
sealed class CompetitionSharing : Component
{
    public required GenericButton directShareButton { get; init; }
    public required GenericButton whatsappButton { get; init; }
    public required GenericButton facebookButton { get; init; }
    public required Hint tooltip { get; init; }
    public required LayoutElement Place { get; init; }

    public static SceneObject Build()
    {
        var sharing = new CompetitionSharing
        {
            directShareButton = Way("DirectShare", "share", "in_competition.share_link"),
            whatsappButton = Way("Messenger", "chat", "share.messenger"),
            facebookButton = Way("Friends", "friends-add", "in_competition.ask_friends"),
            tooltip = new("SharingHint", TooltipDir.TooltipBottom) { Term = "in_competition.sharing_hint" },
            Place = new() { IgnoresLayout = true },
        };
        sharing.directShareButton.Component.OnClick(static () => CompetitionsHelper.InviteToCompetition(whatsApp: false));
        sharing.whatsappButton.Component.OnClick(static () => CompetitionsHelper.InviteToCompetition(whatsApp: true));
        sharing.facebookButton.Component.OnClick(static () =>
            CompetitionsHelper.InviteToCompetition(whatsApp: false, InCompetitionInformation.ShareExternally)
        );
        return new Row("Sharing", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            ExpandsWidth = true,
            Components = { sharing, sharing.Place },
            Children = { sharing.directShareButton, sharing.whatsappButton, sharing.facebookButton, sharing.tooltip },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, state => state.GetState<CompetitionState>().CurrentCompetition, Show);

    void Show(Competition? competition)
    {
        if (competition is null || SignedIn.Settings is not { } settings)
            return;
        directShareButton.Object.SetActive(settings.competition_share_external);
        whatsappButton.Object.SetActive(settings.competition_share_whatsapp && !competition.hide_invite_button);
        facebookButton.Object.SetActive(settings.competition_share_facebook);
        Place.IgnoresLayout =
            !directShareButton.Object.ActiveSelf && !whatsappButton.Object.ActiveSelf && !facebookButton.Object.ActiveSelf;
        if (Place.IgnoresLayout || StorageHelper.ES3_Load(StorageHelper.InCompetitionShareButtonsTooltip, false))
            return;
        StorageHelper.ES3_Save(StorageHelper.InCompetitionShareButtonsTooltip, true);
        // The row finds its place first.
        CallLater(() => tooltip.Component.Render(onStartUpAnimation: true), 0.1);
    }

    static GenericButton Way(string name, string icon, string term) =>
        new(name)
        {
            Icon = icon,
            Term = term,
            Surface = Theme.Buttons.Outline,
            Height = Theme.ButtonHeight.Medium,
            Type = Theme.ButtonS,
            Spacing = 12,
            Padding = new(12, 0),
            Object = { ActiveSelf = false },
        };
}
