/*
 * Lets a player choose which admin rights a club member gets, and sends them as one number with a
 * bit for each right. Build makes a row with a switch for each right, and Panel puts the rows into
 * a scrolling popup. OnPopupLoaded has to come before WhenStarted: it finds the member and the
 * present rights in Level, from which WhenStarted then sets the switches. Each switch changes its
 * own bit through Set, and Confirm sends Level together with Rank. Derived popups add rows above
 * the rights and supply another Rank.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.AdminPermissions>("Clubs/AdminsPermissionPopup")]

namespace Quorzel;

/// <summary>Binds a switch to one right.</summary>
sealed class PermissionValue : Component
{
    /// <summary>One bit.</summary>
    public required int permissionValue { get; init; }
    public required QuorzelGenericToggle Switch { get; init; }

    /// <summary>
    /// Position of the bit, counted from 0: a value of 8 gives 3. It relies on a single bit being
    /// set; with several the highest one counts, and 0 gives 0 just as 1 does.
    /// </summary>
    public int Index() => System.Numerics.BitOperations.Log2((uint)permissionValue);
}

/// <summary>Makes a player an admin of the open club, with single rights.</summary>
class AdminPermissions : PopupRenderer<User>, ITemplate
{
    const float ListHeight = 860;

    /// <summary>
    /// The order here is the order of the rows. Each term is both the name of the row and the end
    /// of its text key, so "kick" reads "clubs.permissions.kick".
    /// </summary>
    static readonly (int Right, string Term)[] rights =
    [
        (ClubsHelper.ACCEPT_MEMBER, "accept"),
        (ClubsHelper.KICK_MEMBER, "kick"),
        (ClubsHelper.ADD_ANNOUNCEMENT, "post"),
        (ClubsHelper.DELETE_ANNOUCEMENT, "delete_posts"),
        (ClubsHelper.DELETE_COMMENT, "delete_comments"),
        (ClubsHelper.DELETE_CHAT_MESSAGES, "delete_messages"),
        (ClubsHelper.CREATE_COMPETITION, "competitions"),
        (ClubsHelper.BUY_FEATURES, "features"),
        (ClubsHelper.CREATE_NOTIFICATION, "notify"),
        (ClubsHelper.CREATE_VOICE, "voice"),
        (ClubsHelper.ENABLE_GUESTS, "guests"),
        (ClubsHelper.SEND_CHAT_IMAGES, "images"),
        (ClubsHelper.SEND_VOICE_MESSAGES, "voice_messages"),
    ];

    public required PermissionValue[] Entries { get; init; }
    public required DesignButton makeAdmin { get; init; }

    protected static Group? Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    /// <summary>
    /// Null until OnPopupLoaded has run, and also when the player is not found in the club; Confirm
    /// then sends nothing.
    /// </summary>
    protected GroupUser? Member { get; private set; }

    /// <summary>All rights of the member, also those that nothing here shows.</summary>
    protected int Level { get; set; }

    /// <summary>
    /// Asked for when Confirm runs, so an override may depend on what is switched on at that
    /// moment.
    /// </summary>
    protected virtual string Rank => ClubsHelper.ADMIN;

    public static SceneObject Build()
    {
        var (entries, confirm) = (MakeEntries(isNewer: false), MakeConfirm());
        return Panel(new AdminPermissions { Entries = entries, makeAdmin = confirm });
    }

    /// <summary>
    /// Makes one row for each right, without the voice message right when isNewer is false. What
    /// comes back are the PermissionValue components; their rows are reached through Object.
    /// </summary>
    protected static PermissionValue[] MakeEntries(bool isNewer) =>
        [
            .. rights
                .Where(entry => isNewer || entry.Right != ClubsHelper.SEND_VOICE_MESSAGES)
                .Select(entry =>
                {
                    var control = new SettingSwitch("Switch");
                    var value = new PermissionValue { permissionValue = entry.Right, Switch = control.Component };
                    // The row is discarded here but not lost: adding the value to its components
                    // ties the two together, and Panel later takes the row from entry.Object.
                    _ = new ListRow(entry.Term)
                    {
                        Term = "clubs.permissions." + entry.Term,
                        End = { control },
                        Components = { value },
                    };
                    return value;
                }),
        ];

    protected static DesignButton MakeConfirm() => new("MakeAdmin") { Term = "clubs.popups.admins_permissions.make_admin" };

    /// <summary>
    /// Puts the given rows and then the rights into one column, and wires the button to the popup
    /// that was passed in, so a derived popup gets its own overrides. The column hangs from the top
    /// edge and takes its preferred height, while the view around it stays at ListHeight and
    /// scrolls.
    /// </summary>
    protected static SceneObject Panel(AdminPermissions popup, params ReadOnlySpan<SceneObject> above)
    {
        var content = new Column("Content", Theme.Space.BetweenTargets)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        foreach (var part in above)
            content.Children.Add(part);
        foreach (var entry in popup.Entries)
            content.Children.Add(entry.Object);
        popup.makeAdmin.Clicked.Add(popup.Confirm);
        return new PopupPanel("AdminPermissions", "crown")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("clubs.permissions.title"),
                new SceneObject("Rights")
                {
                    Components =
                    {
                        new Image { Color = SkiaSharp.SKColors.Transparent },
                        new RectangleMask(),
                        new ScrollView { Content = content.Transform, Horizontal = false },
                        new LayoutElement { Height = ListHeight },
                    },
                    Children = { content },
                },
                popup.makeAdmin,
            },
        };
    }

    /// <summary>
    /// A member without stored rights, or none at all, starts at 0, which leaves the button
    /// disabled until a right is chosen.
    /// </summary>
    public override void OnPopupLoaded(User player)
    {
        Member = ClubsHelper.GetGroupUser(Club, player);
        Level = Member?.admin_permission_level ?? 0;
    }

    protected override void WhenStarted()
    {
        foreach (var entry in Entries)
        {
            // The position is set before the listener is added, so showing the present rights
            // cannot count as a change by the player.
            entry.Switch.ForceToggle((Level & entry.permissionValue) != 0);
            // Changes one bit and leaves the others: with Level 5, switching on the right of value
            // 2 gives 7, and switching off the right of value 4 gives 1. Level is read when the
            // switch moves, so earlier changes are kept.
            entry.Switch.AddListener(isOn => Set(isOn ? Level | entry.permissionValue : Level & ~entry.permissionValue));
            // A right that is not offered loses its row but keeps its bit in Level, so confirming
            // does not take it away from the member.
            entry.Object.SetActive(IsOffered(entry.permissionValue));
        }
        // Sets nothing new in Level, but brings the button into line with the rights at the start.
        Set(Level);
    }

    /// <summary>
    /// Changes to Level after loading go through here, so that the button follows: at least one
    /// right has to be set before it can be pressed.
    /// </summary>
    protected void Set(int level)
    {
        Level = level;
        makeAdmin.Interactable = Level > 0;
    }

    /// <summary>
    /// Without settings no right is offered. Rights tied to a feature need its flag, guests need
    /// both of theirs, and the rest are offered as soon as there are settings.
    /// </summary>
    static bool IsOffered(int right) =>
        SignedIn.Settings is { } settings
        && right switch
        {
            ClubsHelper.CREATE_VOICE => settings.enable_club_voice_platform,
            ClubsHelper.ENABLE_GUESTS => settings is { allow_guests_permission: true, allow_group_guests: true },
            ClubsHelper.SEND_CHAT_IMAGES => settings.enable_club_chat_image_messages,
            ClubsHelper.SEND_VOICE_MESSAGES => settings.enable_club_voice_messages,
            _ => true,
        };

    /// <summary>
    /// Sends the whole of Level, including bits without a visible row, and closes all popups
    /// whether or not there was a member to update.
    /// </summary>
    void Confirm()
    {
        if (Member is { } member)
            ClubsActions.UpdateMember(member, Rank, Level);
        PopupsScheduler.DismissAll();
    }
}
