using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel;

/// <summary>A club, and at its end whether one can join, ask, or neither.</summary>
sealed class GroupsListItem : Component, IRow<Group>
{
    const float LogoSize = 112,
        LevelSize = 60,
        AnswerWidth = 224,
        NameRoom = 440,
        WholeNameRoom = 700;

    public required ClubPicture clubLogo { get; init; }
    public required Label clubName { get; init; }
    public required ClubLevelMark clubLevel { get; init; }
    public required ClubFact type { get; init; }
    public required ClubFact members { get; init; }
    public required ClubFact guests { get; init; }
    public required SceneObject answer { get; init; }
    public required DesignButton joinButton { get; init; }
    public required DesignButton requestButton { get; init; }
    public required SceneObject asked { get; init; }
    public required IconButton cancelButton { get; init; }

    /// <summary>Why there is nothing to press.</summary>
    public required LocalizedText neither { get; init; }

    Group? thisClub;

    public long ClubId => thisClub?.id ?? 0;

    public static SceneObject Build()
    {
        var (asked, neither) = (new Row("Asked", 8, Alignment.MiddleRight), new LocalizedText());
        var row = new GroupsListItem
        {
            clubLogo = new(LogoSize),
            clubName = Theme.Title3.Label(Theme.Ivory),
            clubLevel = new(LevelSize),
            type = new("type-open"),
            members = new("friends"),
            guests = new("guests"),
            answer = new Column("Answer", alignment: Alignment.MiddleCenter)
            {
                ExpandsWidth = true,
                Components =
                {
                    new LayoutElement
                    {
                        Width = AnswerWidth,
                        FlexibleWidth = 0,
                        LayoutPriority = 2,
                    },
                },
            },
            joinButton = new("Join") { Term = "clubs.join", Size = ButtonSize.Medium },
            requestButton = new("Request")
            {
                Term = "clubs.ask",
                Size = ButtonSize.Medium,
                Style = ButtonStyle.Outline,
            },
            asked = asked,
            cancelButton = new("CancelRequest", "close") { Width = 96, Height = 96 },
            neither = neither,
        };
        asked.Children.Add(new Words("Word", Theme.Caption1, Theme.BrassLight, wraps: true) { Term = "clubs.asked", Grows = true });
        asked.Children.Add(row.cancelButton);
        row.answer.Children.Add(row.joinButton);
        row.answer.Children.Add(row.requestButton);
        row.answer.Children.Add(asked);
        row.answer.Children.Add(new Words("Neither", Theme.Body2, Theme.Mist, wraps: true) { Component = neither });
        var frame = new ListRow("Club")
        {
            Height = ListRow.TwoLines,
            Start = row.clubLogo,
            End = { row.answer },
            Components = { row },
        };
        frame.Texts.Add(ClubFact.Line(12, new Words("Name", row.clubName), row.clubLevel));
        frame.Texts.Add(ClubFact.Line(Theme.Space.BetweenBlocks, row.type, row.members, row.guests));
        frame.Clicked.Add(row.GoToClub);
        return frame;
    }

    public void Show(Group club)
    {
        thisClub = club;
        clubLogo.Component.UpdateClubAvatar(club.avatar);
        clubLevel.Component.UpdateLevel(club, discrete: true);
        type.Show(ClubFact.IconOfType(club.group_type), "clubs.type." + ClubFact.TypeOf(club));
        members.Show(club.members_count, club.max_size, warns: IsFull(club));
        guests.Object.SetActive(club.guests_enabled);
        guests.Show(club.guests_count, club.guests_max_count);
        ResolveButtons();
    }

    public void GoToClub() => ClubsActions.GoToClub(thisClub!.id);

    protected override void WhenCreated()
    {
        EventsManager.Throttle(joinButton.Button, () => ClubsActions.JoinOpenClub(thisClub), 500);
        EventsManager.Throttle(requestButton.Button, () => ClubsActions.SendJoinRequest(thisClub), 500);
        EventsManager.Throttle(cancelButton.Button, () => ClubsActions.RemoveJoinRequestOrDeclineInvitation(thisClub), 500);
    }

    protected override void WhenEnabled() => UniduxWrapper.Subscribe(this, ["Settings"], _ => ResolveButtons(), useTakeUntilDisable: true);

    /// <summary>By what the store says of the player now.</summary>
    void ResolveButtons()
    {
        if (thisClub is not { } club || SignedIn.User is not { } player)
            return;
        var (type, hasClub) = (club.group_type ?? "", player.group is not null);
        // Whoever is invited need not ask.
        var isOpen = Is("open") || ClubsHelper.IsInvited(club, player);
        var (isPrivate, isAsked) = (!isOpen && Is("private"), ClubsHelper.IsRequestingMembership(club, player));
        var takesRequests = !isOpen && (type == "" || Is("closed"));
        answer.SetActive(!hasClub);
        joinButton.Object.SetActive(isOpen && !IsFull(club));
        requestButton.Object.SetActive(takesRequests && !isAsked && !IsFull(club));
        asked.SetActive(takesRequests && isAsked);
        neither.Object.SetActive(isPrivate || (IsFull(club) && !isAsked));
        neither.Term = isPrivate ? "clubs.only_invited" : "clubs.full";
        RunTimeTextFixer.FixShortened(clubName, StringHelpers.FixToAvailableEmojis(club.name ?? ""), hasClub ? WholeNameRoom : NameRoom);

        bool Is(string kind) => type.Contains(kind, StringComparison.Ordinal);
    }

    static bool IsFull(Group club) => club.max_size > 0 && club.members_count >= club.max_size;
}

/// <summary>An icon with a word or a count beside it.</summary>
sealed class ClubFact : KitObject
{
    readonly Icon icon;
    readonly Label label = Theme.Caption1.Label(Theme.Mist);
    readonly LocalizedText text = new();

    public ClubFact(string icon)
        : base("Fact")
    {
        this.icon = new(icon, Theme.Mist, Theme.IconSize.Small);
        label.Wraps = false;
        Components.Add(new HorizontalGroup { Spacing = 8, Alignment = Alignment.MiddleLeft });
        Components.Add(new ReadingOrder());
        Children.Add(this.icon);
        Children.Add(new Words("Text", label) { Component = text });
    }

    /// <summary>Things side by side, from where reading begins.</summary>
    public static SceneObject Line(float spacing, params ReadOnlySpan<SceneObject> things)
    {
        var line = new Row("Line", spacing);
        foreach (var thing in things)
            line.Children.Add(thing);
        return line;
    }

    /// <summary>"open", "closed" or "private"; what is none of them is asked like a closed one.</summary>
    public static string TypeOf(Group club) => club.group_type is "open" or "private" ? club.group_type : "closed";

    public static string IconOfType(string? type) => type is "open" or "private" ? "type-" + type : "type-closed";

    public void Show(string picture, string term)
    {
        icon.Image.Sprite = Icon.Load(picture);
        text.Term = term;
    }

    public void Show(string words)
    {
        text.Enabled = false;
        label.Text = words;
    }

    /// <param name="warns">There is no room left.</param>
    public void Show(int count, int most, bool warns = false)
    {
        text.Enabled = false;
        label.Text = string.Create(CultureInfo.InvariantCulture, $"{count}/{most}");
        label.Color = icon.Image.Color = warns ? Theme.Coral : Theme.Mist;
    }
}
