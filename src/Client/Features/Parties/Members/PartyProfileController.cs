/*
 * Puts the party page together from its three blocks and opens the drawers that belong to it. Rows
 * and picture do not call the page directly: they raise two shared signals, which it listens to
 * from WhenEnabled on. Member presses carry the member into PartyMemberDrawer, and edit requests
 * open PartyEditDrawer. Both pass through ShowDrawer, which gives them the same look.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.Views;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

[assembly: Template<Quorzel.Parties.Scripts.Controllers.PartyProfileController>("PartyProfile")]

namespace Quorzel.Parties.Scripts.Controllers;

/// <summary>The page of the party whose conversation is open: who is in it, and what one may do about it.</summary>
sealed class PartyProfileController : Component, ITemplate
{
    /// <summary>
    /// Static, so that rows built elsewhere can reach the page without holding a reference to it.
    /// </summary>
    static readonly PerRun<Signal<PartyUser>> memberPressed = new(() => new());
    static readonly PerRun<Signal> editWanted = new(() => new());

    public static Signal<PartyUser> OnMembersListItemClick => memberPressed.Value;

    public static Signal OnEditDrawerEnable => editWanted.Value;

    /// <summary>For the creator.</summary>
    public required SceneObject editButton { get; init; }

    public static SceneObject Build()
    {
        // Calls the method directly, while the picture reaches the same one through
        // OnEditDrawerEnable.
        var edit = new IconButton("Edit", "edit") { Clicked = { EnablePartyEditDrawer } };
        return new PopupSheet("PartyProfile")
        {
            Components = { new PartyProfileController { editButton = edit } },
            Frame =
            {
                Title = "parties.title",
                Back = { () => PopupsScheduler.Dismiss(PartyHelper.GetPartyPopupName()) },
                Header =
                {
                    edit,
                    new IconButton("Info", "info") { Clicked = { PartyPopupsController.ShowPartyBlog } },
                },
                Content =
                {
                    new ScrollingColumn("Page")
                    {
                        Blocks = { PartyInfoRenderer.Build(), PartyMembersSectionRenderer.Build(), PartyActionsButtonsRenderer.Build() },
                    },
                },
            },
        };
    }

    protected override void WhenEnabled()
    {
        // Until this has run, a raised signal opens nothing from this page.
        Listen(OnMembersListItemClick, EnableMemberActionsDrawer);
        Listen(OnEditDrawerEnable, EnablePartyEditDrawer);
        // Followed, so the edit button appears or goes as the party changes. With no party it is
        // hidden.
        UniduxWrapper.Follow(
            this,
            state => state.GetState<PartyState>().currentParty,
            party => editButton.SetActive(party?.IamCreator() == true)
        );
    }

    /// <summary>
    /// The template name must match the one registered for PartyEditDrawer.
    /// </summary>
    static void EnablePartyEditDrawer() => ShowDrawer(new BasePopup(PartyEditDrawer.Id) { TemplatePath = "PartyEditDrawer" });

    /// <summary>
    /// The nested initializer sets User on the Parameters object the popup already has; it does not
    /// create one.
    /// </summary>
    static void EnableMemberActionsDrawer(PartyUser targetPartyUser) =>
        ShowDrawer(
            new BasePopup<PartyMemberDrawerParameters>(PartyMemberDrawer.Id)
            {
                TemplatePath = "PartyMemberDrawer",
                Parameters = { User = targetPartyUser },
            }
        );

    /// <summary>
    /// Takes the base type, so it serves drawers with and without parameters. Blur and animations
    /// are set before the popup is handed over.
    /// </summary>
    static void ShowDrawer(BasePopup drawer)
    {
        (drawer.BlurBackground, drawer.OpenAnimation, drawer.DismissAnimation) = (true, new(BottomUp), new(TopDown));
        PopupsScheduler.Show(drawer);
    }
}
