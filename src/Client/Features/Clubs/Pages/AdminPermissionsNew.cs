/*
 * Adds a full-admin switch above the single rights. Switching it on asks for confirmation first;
 * agreeing sets and locks all the rights, while switching it off unlocks and clears them. The base
 * class still keeps Level and sends it, and asks Rank for the role when the player confirms.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.AdminPermissionsNew>("Clubs/AdminsPermissionPopupNew")]

namespace Quorzel;

/// <summary>The same, where the creator may also make somebody a full admin.</summary>
sealed class AdminPermissionsNew : AdminPermissions, ITemplate
{
    const string Question = "confirm_super_admin";

    /// <summary>Every bit up to the last right, also the one that means nothing.</summary>
    const int All = (ClubsHelper.SEND_VOICE_MESSAGES << 1) - 1;

    public required SceneObject superAdminContainer { get; init; }
    public required QuorzelGenericToggle superAdminToggle { get; init; }

    /// <summary>
    /// Follows the switch at the moment of confirming, not the role the member had when the popup
    /// opened.
    /// </summary>
    protected override string Rank => superAdminToggle.isOn ? ClubsHelper.SUPER_ADMIN : ClubsHelper.ADMIN;

    public static new SceneObject Build()
    {
        var control = new SettingSwitch("FullAdmin");
        var row = new ListRow("FullAdminRow")
        {
            Surface = Theme.ChosenRow,
            Term = "clubs.role.super_admin",
            End = { control },
        };
        return Panel(
            new AdminPermissionsNew
            {
                Entries = MakeEntries(isNewer: true),
                makeAdmin = MakeConfirm(),
                superAdminContainer = row,
                superAdminToggle = control.Component,
            },
            row
        );
    }

    protected override void WhenStarted()
    {
        // The base goes first, since it puts the single switches in place that are locked below
        // for a full admin.
        base.WhenStarted();
        superAdminContainer.SetActive(
            SignedIn.User is { } player && ClubsHelper.IsCreator(Club, player) && SignedIn.Settings is { enable_super_admins: true }
        );
        if (Member?.IsSuperAdmin() == true)
        {
            // Done before HandleSuperAdmin is attached, so opening the popup for somebody who is
            // already a full admin asks no question.
            superAdminToggle.ForceToggle(true);
            // Without isOn the switches keep the positions that the base gave them from Level.
            SetAll(interactable: false);
        }
        if (Member?.IsModerator() == true)
            makeAdmin.Component.SetText(I18n.T("confirm"));
        superAdminToggle.AddListener(HandleSuperAdmin);
    }

    /// <summary>
    /// Off clears every right, so the button stays disabled until one is chosen again. On changes
    /// no right yet; that waits for the answer, and "no" turns the switch back.
    /// </summary>
    void HandleSuperAdmin(bool isOn)
    {
        if (!isOn)
        {
            SetAll(interactable: true, isOn: false);
            Set(0);
            return;
        }
        var question = Confirmation.Of(
            Question,
            I18n.T("warning"),
            I18n.T("clubs.permissions.super_admin_popup"),
            ("yes", AllowAll),
            ("no", () => superAdminToggle.ForceToggle(false))
        );
        // With both ways of closing taken away, the player has to answer, and the switch cannot
        // stay on without a yes or a no.
        question.CloseBackground = question.CloseButton = false;
        PopupsScheduler.Show(question);
    }

    void AllowAll()
    {
        SetAll(interactable: false, isOn: true);
        // Set comes after the switches, so Level ends up complete whatever their listeners did. If
        // the last right were 8, All would be (8 << 1) - 1 = 15; a Level of 16 would become 31, as
        // higher bits are kept.
        Set(Level | All);
    }

    /// <summary>
    /// Locks or unlocks the single switches, and moves them too when isOn is given; null leaves
    /// their positions alone.
    /// </summary>
    void SetAll(bool interactable, bool? isOn = null)
    {
        foreach (var entry in Entries)
        {
            if (isOn is { } state)
                entry.Switch.ForceToggle(state);
            entry.Switch.interactable = interactable;
        }
    }
}
