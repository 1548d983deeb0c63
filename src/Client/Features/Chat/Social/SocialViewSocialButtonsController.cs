using Quorzel.Interface;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Loggers;
using Quorzel.Referrals.Scripts;
using Quorzel.Shared.UI.Chat.Helpers;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

namespace Quorzel.Shared.UI.Chat;

/// <summary>The buttons below the conversations: a new party, and friends who are not here yet.</summary>
sealed class SocialViewSocialButtonsController : Component
{
    static readonly PerRun<Signal> newTagWanted = new(() => new());

    public required SceneObject referralsAndPartiesSection { get; init; }
    public required SceneObject oldSocialMediaButtonsSection { get; init; }
    public required GenericButton referralsOldButton { get; init; }
    public required GenericButton referralsNewButton { get; init; }
    public required GenericButton createPartiesButton { get; init; }
    public required SceneObject createPartyNewTag { get; init; }

    bool? _isPartyFeatureEnabled,
        _showPartiesNewTag;

    /// <summary>A link has led here to create a party.</summary>
    public static Signal EnableCreatePartyButtonNewTag => newTagWanted.Value;

    bool IsPartyCreationEnabled => _isPartyFeatureEnabled ??= FeatureFlagsHelper.IsPartyCreationEnabled();

    bool ShowPartiesNewTag
    {
        get => _showPartiesNewTag ??= PartyHelper.ShouldShowNewTag();
        set
        {
            _showPartiesNewTag = value;
            StorageHelper.ES3_Save(StorageHelper.ShowPartiesNewTag, value);
        }
    }

    public static SceneObject Build()
    {
        var create = Button("CreateParty", "plus", "social_view.create_party", Theme.Buttons.Green);
        var (invite, old) = (
            Button("Invite", "share", "social_view.invite_friends", Theme.Buttons.Outline),
            Button("Referrals", "share", "social_view.invite_friends", Theme.Buttons.Outline)
        );
        var tag = new NewTag("New") { Object = { ActiveSelf = false } };
        create.Children.Add(tag);
        ReferralsSocialViewButton.Mark(invite);
        ReferralsSocialViewButton.Mark(old);
        var controller = new SocialViewSocialButtonsController
        {
            referralsAndPartiesSection = PopupPanel.Buttons(create, invite),
            oldSocialMediaButtonsSection = FollowOnSocialMedia.Build(),
            referralsOldButton = old,
            referralsNewButton = invite,
            createPartiesButton = create,
            createPartyNewTag = tag,
        };
        return new Column("SocialButtons", alignment: Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Components = { controller },
            Children = { controller.referralsAndPartiesSection, old, controller.oldSocialMediaButtonsSection },
        };
    }

    public void RenderSocialButtons()
    {
        referralsAndPartiesSection.SetActive(IsPartyCreationEnabled);
        createPartyNewTag.SetActive(IsPartyCreationEnabled && ShowPartiesNewTag);
        referralsOldButton.Object.SetActive(IsReferralsEnabled() && !IsPartyCreationEnabled);
        oldSocialMediaButtonsSection.SetActive(!IsReferralsEnabled() && !IsPartyCreationEnabled);
    }

    protected override void WhenCreated()
    {
        createPartiesButton.Component.OnClick(OpenCreatePartyPopup);
        referralsOldButton.Component.OnClick(OpenReferralsPopup);
        referralsNewButton.Component.OnClick(() =>
        {
            if (IsReferralsEnabled())
                OpenReferralsPopup();
            else
                ReferralProgressionPopupsHelper.ShowInvitations();
        });
    }

    protected override void WhenEnabled()
    {
        RenderSocialButtons();
        Listen(SocialViewManager.OnSocialViewTrigger, HidePartiesOnboardingTag);
        Listen(EnableCreatePartyButtonNewTag, () => createPartyNewTag.SetActive(true));
    }

    /// <summary>Tables that lie wide have no room for the road of invitations.</summary>
    static bool IsReferralsEnabled() => FeatureFlagsHelper.IsSocialViewReferralProgressionEnabled() && !OurSceneManager.InLandScapeScene();

    static void OpenCreatePartyPopup()
    {
        PopupsScheduler.Show(new BasePopup("create_party_popup") { TemplatePath = "PartyCreationPopup" });
        QuorzelHandlers.VarduneLog(new PartyLogger("create_party_clicked"));
    }

    static void OpenReferralsPopup() => ReferralProgressionPopupsHelper.ShowPopup();

    /// <summary>What was seen once as new is new no more.</summary>
    void HidePartiesOnboardingTag(bool isSocialViewShown)
    {
        if (isSocialViewShown || !IsPartyCreationEnabled || !ShowPartiesNewTag || !createPartiesButton.Object.ActiveSelf)
            return;
        ShowPartiesNewTag = false;
        createPartyNewTag.SetActive(false);
    }

    static GenericButton Button(string name, string icon, string term, Surface surface) =>
        new(name)
        {
            Surface = surface,
            Icon = icon,
            Term = term,
            Type = Theme.ButtonM,
            Height = Theme.Space.TouchTarget,
        };
}
