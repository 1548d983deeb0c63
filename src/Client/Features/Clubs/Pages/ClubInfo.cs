/*
 * Shows a club to somebody who may want to enter it: picture, name, facts, description, the
 * members who are online, and the answers open to this player. Build creates all the answer
 * buttons at once, and WhenCreated ties each to its action. Once enabled, the page listens to the
 * clubs and settings state; each change runs RenderInfo for the content and RenderAnswers for the
 * buttons. No handler changes the page itself: a tap calls an action, and the page follows when
 * the state does.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.ClubInfo>("Clubs/Pages/clubInfo")]

namespace Quorzel;

/// <summary>What a club is, who is there, and the way in for those who are outside.</summary>
sealed class ClubInfo : Component, ITemplate
{
    const float LogoSize = 208, FactHeight = 120, LevelSize = 72, FaceSize = 120, ShelfHeight = 190, DescriptionHeight = 180, NameRoom = 900;
    /// <summary>
    /// Upper limit for the faces on the shelf, so a large club does not create a picture for each
    /// member who is online.
    /// </summary>
    const int MostFaces = 12;

    public required ClubPicture Logo { get; init; }
    public required Label ClubName { get; init; }
    public required ClubLevelMark Level { get; init; }
    public required Label Members { get; init; }
    public required LocalizedText Type { get; init; }
    public required Label Description { get; init; }
    public required Shelf HereNow { get; init; }
    public required GenericButton joinButton { get; init; }
    public required GenericButton requestButton { get; init; }
    public required GenericButton cancelButton { get; init; }
    public required GenericButton acceptInvitationButton { get; init; }
    public required GenericButton declineButton { get; init; }
    public required GenericButton joinAsGuestButton { get; init; }
    /// <summary>Why there is no way in.</summary>
    public required LocalizedText privateMsg { get; init; }

    /// <summary>
    /// The ids of the members on the shelf, joined by commas. Empty stands for an empty shelf,
    /// which is how the page starts.
    /// </summary>
    string shownFaces = "";

    public static SceneObject Build()
    {
        // Minimum and preferred height are the same, so a long text scrolls inside its box instead
        // of pushing the answers down.
        var description = new ScrollingText("Description") { Components = { new LayoutElement { MinHeight = DescriptionHeight, PreferredHeight = DescriptionHeight } } };
        var info = new ClubInfo
        {
            Logo = new(LogoSize),
            ClubName = Theme.Headline1.Label(Theme.BrassLight),
            Level = new(LevelSize),
            Members = Theme.Title1.Label(Theme.Ivory),
            Type = new(),
            Description = description.Label,
            HereNow = new("HereNow", ShelfHeight),
            joinButton = Answer("JoinClub", "inclub.join", Theme.Buttons.Play),
            requestButton = Answer("RequestToJoin", "clubs.ask", Theme.Buttons.Play),
            cancelButton = Answer("CancelRequest", "inclub.cancel_request", Theme.Buttons.Outline),
            acceptInvitationButton = Answer("AcceptInvitation", "inclub.join", Theme.Buttons.Play),
            declineButton = Answer("DeclineInvitation", "inclub.decline", Theme.Buttons.Outline),
            joinAsGuestButton = Answer("JoinAsGuest", "inclub.look_around", Theme.Buttons.Outline),
            privateMsg = new(),
        };
        info.HereNow.Group.Spacing = Theme.Space.BetweenBlocks;
        var answers = new SceneObject("Answers") { Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true }, new ReadingOrder() } };
        // All the answers share one row, and hidden ones are switched off later. The order here is
        // their order in that row.
        foreach (var answer in new[] { info.joinButton, info.requestButton, info.cancelButton, info.acceptInvitationButton, info.declineButton, info.joinAsGuestButton })
            answers.Children.Add(answer);
        var type = Theme.Title3.Label(Theme.Ivory);
        return new("ClubInfo")
        {
            Components = { info, new VerticalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true }, new LayoutElement { FlexibleHeight = 1 } },
            Children =
            {
                new SceneObject("Picture") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { info.Logo } },
                new SceneObject("Name") { Components = { info.ClubName, new Upright() } },
                new SceneObject("Facts")
                {
                    Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true }, new ReadingOrder() },
                    Children =
                    {
                        Fact("Members", "inclub.members", new SceneObject("Count") { Components = { info.Members, new Upright() } }),
                        Fact("Level", "clubs.guide.level", info.Level),
                        Fact("Type", "clubs.guide.door", new SceneObject("Word") { Components = { type, info.Type, new Upright() } }),
                    },
                },
                description,
                info.HereNow,
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleHeight = 1 } } },
                new SceneObject("Private") { Components = { Theme.Body1.Label(Theme.Mist), info.privateMsg, new Upright() } },
                answers,
            },
        };
    }

    /// <summary>
    /// Handlers are attached at creation and not at each enabling, since the buttons live as long
    /// as the page and one tap would otherwise run an action several times.
    /// </summary>
    protected override void WhenCreated()
    {
        joinButton.Component.OnClick(ClubsActions.JoinOpenClub);
        requestButton.Component.OnClick(ClubsActions.SendJoinRequest);
        cancelButton.Component.OnClick(ClubsActions.RemoveJoinRequestOrDeclineInvitation);
        acceptInvitationButton.Component.OnClick(ClubsActions.AcceptClubInvitation);
        // Declining an invitation and taking back a request are the same action, so both buttons
        // call it.
        declineButton.Component.OnClick(ClubsActions.RemoveJoinRequestOrDeclineInvitation);
        joinAsGuestButton.Component.OnClick(() =>
        {
            // The club is taken at the tap and kept for the callback, so the club fetched after
            // joining is the one that was joined, even if another has been opened meanwhile.
            if (UniduxWrapper.State.GetState<ClubsState>().currentGroup is { } club)
                ClubsActions.JoinAsGuest(club.id, () => ClubsActions.GetClub(club.id, getGuestMode: true));
        });
    }

    /// <summary>
    /// The settings matter too, because unapproved_group in them decides whether the player may
    /// answer. The subscription is renewed at each enabling and so has to end with the disabling.
    /// </summary>
    protected override void WhenEnabled() => UniduxWrapper.Subscribe(this, ["Settings", ClubsReducer.name], state =>
    {
        // Both are needed: what is offered depends on the player as much as on the club. Until
        // both are there, the page stays as it was.
        if (state.GetState<ClubsState>().currentGroup is not { } club || SignedIn.User is not { } player)
            return;
        RenderInfo(club);
        RenderAnswers(club, player);
    }, useTakeUntilDisable: true);

    void RenderInfo(Group club)
    {
        Logo.Component.UpdateClubAvatar(club.avatar);
        Level.Component.UpdateLevel(club, discrete: true);
        RunTimeTextFixer.FixShortened(ClubName, StringHelpers.FixToAvailableEmojis(club.name ?? ""), NameRoom);
        // Members and limit, such as "12/50", written with the invariant culture so that the
        // digits do not vary with the player's region.
        Members.Text = string.Create(CultureInfo.InvariantCulture, $"{ClubsHelper.GetClubMembersSize(club)}/{club.max_size}");
        Type.Term = "clubs.type." + ClubFact.TypeOf(club);
        RunTimeTextFixer.Fix(Description, club.description ?? "", fixAlignment: true);
        // Hides the whole scrolling box and not just the label, which is expected two levels below
        // it. A change in how ScrollingText nests its label would have to be followed here.
        Description.Object.Parent!.Parent!.SetActive(!string.IsNullOrEmpty(club.description));
        // Members without a user are left out here, which is why ShowFaces can rely on
        // member.user. The limit applies after the filter, so members who are offline take up no
        // places.
        ShowFaces([.. ClubsHelper.GetClubMembers(club).Where(member => member is { online: true, user: not null }).Take(MostFaces)]);
    }

    /// <summary>
    /// Rebuilds the shelf when the ids or their order differ from last time. For members 3, 7 and 9
    /// the key is "3,7,9"; as long as it stays the same, updates of the club leave the faces alone.
    /// </summary>
    void ShowFaces(GroupUser[] members)
    {
        var faces = string.Join(',', members.Select(member => member.Id));
        // Set before the comparison, because on the first run an empty shelf equals the starting
        // key and the method returns on the next step.
        HereNow.Object.SetActive(members.Length > 0);
        if (faces == shownFaces)
            return;
        shownFaces = faces;
        // The old faces have to be gone before new ones are added, or both would stand on the
        // shelf.
        HereNow.Row.DestroyChildrenNow();
        foreach (var member in members)
        {
            var (face, login) = (new PlayerPicture(FaceSize), new PlayerName(Theme.Caption2) { Component = { shortens = true } });
            HereNow.Items.Add(new SceneObject("Face")
            {
                Components = { new VerticalGroup { Spacing = 8, Alignment = Alignment.MiddleCenter, ExpandsWidth = true }, new LayoutElement { MinWidth = FaceSize + 40, PreferredWidth = FaceSize + 40 } },
                Children = { new SceneObject("Picture") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { face } }, login },
            });
            face.Component.SetUser(member.user!);
            login.Component.SetUser(member.user!, ItemsHelpers.DARK_BACKGROUND);
        }
    }

    /// <summary>
    /// Decides for each button whether it is offered, by the type of the club and by what links the
    /// player to it. In a closed club a player with no link may ask, one who has asked may cancel,
    /// and one who is invited may accept or decline. In an open club joining needs neither a
    /// request nor an invitation.
    /// </summary>
    void RenderAnswers(Group club, User player)
    {
        var type = ClubFact.TypeOf(club);
        // No answer is offered to members, to players who already have a club, in clubs not yet
        // approved, or while the settings name another unapproved club. The last two operands
        // belong together, as && binds more tightly than ||; the club itself being the unapproved
        // one does not trip that test.
        var isBlocked = ClubsHelper.IsMember(club, player) || player.group is not null || !club.approved || SignedIn.Settings?.unapproved_group is { } other && other.id != club.id;
        var (isAsking, isInvited) = (ClubsHelper.IsRequestingMembership(club, player), ClubsHelper.IsInvited(club, player));
        // A limit of 0 or less counts as no limit, so such a club is not full. With a limit of 50,
        // 49 members leave room and 50 do not.
        var isFull = club.max_size > 0 && ClubsHelper.GetClubMembersSize(club) >= club.max_size;
        Show(joinButton, type == "open");
        Show(requestButton, type == "closed" && !isAsking && !isInvited);
        Show(cancelButton, type == "closed" && isAsking && !isInvited);
        Show(acceptInvitationButton, type != "open" && isInvited && !isAsking);
        Show(declineButton, type != "open" && isInvited && !isAsking);
        // Guests have places of their own: with a maximum of 5, four guests still leave this open
        // and five do not. Whether the club is full of members plays no part.
        Show(joinAsGuestButton, club.guests_enabled && club.guests_count < club.guests_max_count && !isAsking && !isInvited && !ClubsHelper.IsGuest(club, player));
        // In a full club these two stay visible but cannot be pressed, so the player sees which
        // way in there would be.
        joinButton.Interactable = requestButton.Interactable = !isFull;
        // The hint about approval shows for members too, since it is tested before isBlocked. The
        // message about private clubs is for those who could otherwise answer and have no
        // invitation.
        privateMsg.Object.SetActive(!club.approved || (!isBlocked && type == "private" && !isInvited));
        privateMsg.Term = club.approved ? "clubs.popups.join_private" : "clubs.approval_hint";

        // Applies isBlocked in one place, so the conditions above need not repeat it; a new answer
        // should go through here as well.
        void Show(GenericButton answer, bool isOffered) => answer.Object.SetActive(isOffered && !isBlocked);
    }

    /// <summary>
    /// A width of 0 leaves the sizing to the row of answers, which expands its children, so however
    /// many are visible fill the row.
    /// </summary>
    static GenericButton Answer(string name, string term, Surface surface) => new(name) { Surface = surface, Type = Theme.ButtonM, Term = term, Height = Theme.ButtonHeight.Large, Width = 0 };

    /// <summary>
    /// Minimum and preferred width are 0, so the widths come from the expanding row alone and the
    /// three facts get equal shares, however long their words are.
    /// </summary>
    static SceneObject Fact(string name, string term, SceneObject value) => new(name)
    {
        Components =
        {
            Theme.Panel.Image(Theme.Radius.Button),
            new VerticalGroup { Alignment = Alignment.MiddleCenter },
            new LayoutElement { MinWidth = 0, PreferredWidth = 0, MinHeight = FactHeight, PreferredHeight = FactHeight },
        },
        Children = { value, new SceneObject("Word") { Components = { Theme.Caption1.Label(Theme.Mist), new LocalizedText { Term = term }, new Upright() } } },
    };
}
