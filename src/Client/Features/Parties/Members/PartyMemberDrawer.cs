/*
 * Shows one member with buttons to make him an admin, take that rank away or remove him from the
 * party. Build connects the buttons before the member is known; OnPopupLoaded then stores the ids
 * and shows the rank button that applies. The actions go through PartyUserActions, and
 * OnUpdatePartyUser confirms them and closes the drawer.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.PartyMemberDrawer>("PartyMemberDrawer")]

namespace Quorzel.Parties.Scripts.Views;

public sealed class PartyMemberDrawerParameters
{
    /// <summary>
    /// Starts as an empty user, so the drawer has something to read even if the caller sets none.
    /// </summary>
    public PartyUser User { get; set; } = new();
}

/// <summary>What those who run the party can do with a member.</summary>
sealed class PartyMemberDrawer : PopupRenderer<PartyMemberDrawerParameters>, ITemplate
{
    /// <summary>
    /// PartyProfileController shows the drawer under this id, and OnUpdatePartyUser dismisses it by
    /// the same one.
    /// </summary>
    public const string Id = "party_member_drawer";

    const float PictureSize = 200;

    public required PlayerPicture avatar { get; init; }
    public required PlayerName loginText { get; init; }
    public required SceneObject setAdminButton { get; init; }
    public required SceneObject removeAdminButton { get; init; }

    /// <summary>
    /// Both are 0 until OnPopupLoaded has run, and _partyId stays 0 if no party is open.
    /// </summary>
    long _targetPartyUserId,
        _partyId;

    public static SceneObject Build()
    {
        var (set, remove, kick) = (
            new DesignButton("SetAdmin") { Term = "parties.make_admin" },
            new DesignButton("RemoveAdmin") { Term = "parties.remove_admin", Style = ButtonStyle.SolidGrey },
            new DesignButton("Kick") { Term = "parties.remove_member", Style = ButtonStyle.Red }
        );
        var drawer = new PartyMemberDrawer
        {
            avatar = new(PictureSize),
            loginText = new(Theme.Headline1),
            setAdminButton = set,
            removeAdminButton = remove,
        };
        // The handlers read the ids from the drawer when pressed. Copying them here would fix them
        // at 0.
        set.Clicked.Add(() => drawer.Change(MemberType.Admin));
        remove.Clicked.Add(() => drawer.Change(MemberType.Member));
        kick.Clicked.Add(() => PartyUserActions.DeletePartyUser(drawer._partyId, drawer._targetPartyUserId, OnUpdatePartyUser));
        return new PopupPanel("PartyMember", null)
        {
            Components = { drawer },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { drawer.avatar },
                },
                drawer.loginText,
                set,
                remove,
                kick,
            },
        };
    }

    public override void OnPopupLoaded(PartyMemberDrawerParameters parameters)
    {
        var member = parameters.User;
        (_targetPartyUserId, _partyId) = (member.id, UniduxWrapper.State.GetState<PartyState>().currentParty?.id ?? 0);
        // One of the two shows at a time: an admin can lose the rank, anyone else can gain it.
        setAdminButton.SetActive(!member.IsAdmin());
        removeAdminButton.SetActive(member.IsAdmin());
        // Without player data the picture and name stay unset, but the buttons still work, as they
        // need the ids alone.
        if (member.user is not { } player)
            return;
        avatar.Component.SetUser(player);
        loginText.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
    }

    void Change(string memberType) => PartyUserActions.UpdatePartyUser(_partyId, _targetPartyUserId, memberType, OnUpdatePartyUser);

    /// <summary>
    /// Shared by all three actions and static, so it needs nothing from the drawer.
    /// </summary>
    static void OnUpdatePartyUser()
    {
        ToastMessage.ShowText(I18n.T("parties.action_completed"));
        PopupsScheduler.Dismiss(Id);
    }
}
