/*
 * Shows the form for a new club, checks it and has the club created for tokens. Open passes a
 * ClubDraft, OnPopupLoaded keeps it and WhenStarted writes it into the fields. The button leads
 * through EnsureCreate, which refuses or calls Ask, and the confirmation there calls DoCreateClub.
 * If creation fails, the form opens again with what was typed.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CreateClub>("Clubs/CreateClub")]

namespace Quorzel;

/// <summary>What stands in the form when it opens.</summary>
sealed class ClubDraft
{
    /// <summary>
    /// These stay empty for a fresh form and are filled by DoCreateClub when a failed attempt is to
    /// be shown again.
    /// </summary>
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";

    /// <summary>Counts the kinds from 0; without it the usual one is chosen.</summary>
    public int? Type { get; set; }
}

/// <summary>The form for a new club.</summary>
sealed class CreateClub : PopupRenderer<ClubDraft>, ITemplate
{
    public const string Id = "club_creation";

    /// <summary>
    /// A name of 5 to 30 characters is accepted, both ends included. The upper limit also binds the
    /// field itself, and maximumLength is given to the description's area.
    /// </summary>
    const int ShortestName = 5,
        LongestName = 30,
        maximumLength = 200;
    const string Question = "ensure_create_club";

    /// <summary>
    /// Segments, ClubDraft.Type and selectedIndex all count in this order, so 1 is "open". The
    /// entries also end the translation keys, so a new order or name touches all of these.
    /// </summary>
    static readonly string[] types = ["closed", "open", "private"];

    public required TextField clubName { get; init; }
    public required TextField descriptionArea { get; init; }
    public required QuorzelGenericSegmentedButton clubType { get; init; }
    public required LocalizedText clubTypeDescription { get; init; }
    public required GenericButton createButton { get; init; }

    /// <summary>
    /// Replaced by OnPopupLoaded, which has to run before WhenStarted reads it; otherwise the form
    /// starts out empty.
    /// </summary>
    ClubDraft draft = new();
    /// <summary>
    /// Follows the segments through SetClubType and is what DoCreateClub sends.
    /// </summary>
    int selectedIndex;

    static Models.AppConsts? Constants => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;

    public static SceneObject Build()
    {
        var (name, description) = (
            new InputField("Name") { Term = "clubs.name", CanBeCleared = true },
            new TextArea("Description", 240, maximumLength) { Term = "clubs.description" }
        );
        name.Component.CharacterLimit = LongestName;
        var (type, explanation) = (new Segments("Type") { Terms = [.. types.Select(type => "clubs.type." + type)] }, new LocalizedText());
        var create = new GenericButton("Create")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.ButtonL,
            Icon = "coin",
        };
        var popup = new CreateClub
        {
            clubName = name.Component,
            descriptionArea = description.Component,
            clubType = type.Component,
            clubTypeDescription = explanation,
            createButton = create,
        };
        create.Clicked.Add(popup.EnsureCreate);
        return new PopupPanel("CreateClub", "clubs")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("clubs.create_club_title"),
                name,
                description,
                type,
                new SceneObject("TypeDescription") { Components = { Theme.Body2.Label(Theme.Mist), explanation } },
                PopupPanel.Line("Approval", "clubs.approval_hint", Theme.Caption1, Theme.Mist),
                create,
            },
        };
    }

    /// <summary>The player's own price, or everybody's.</summary>
    public static int GetCost() => SignedIn.Settings?.group_creation_cost ?? Constants?.group_creation_cost ?? 0;

    /// <summary>
    /// The draft travels as the popup's parameters and arrives in OnPopupLoaded.
    /// </summary>
    public static void Open(ClubDraft draft) =>
        PopupsScheduler.Show(new BasePopup<ClubDraft>(Id) { TemplatePath = "Clubs/CreateClub", Parameters = draft });

    public override void OnPopupLoaded(ClubDraft parameters) => draft = parameters;

    protected override void WhenStarted()
    {
        createButton.Component.SetText(I18n.T("clubs.create", "AMOUNT", GetCost().Grouped()));
        // Hiding the segments does not drop the type: the one chosen below is still sent with the
        // club.
        clubType.Object.SetActive(Constants is { allow_editing_club_type: true });
        (clubName.Text, descriptionArea.Text) = (draft.Name, draft.Description);
        // A type in the draft wins, so a form reopened with 2 stays at "private". Otherwise the
        // player's setting decides between 1, "open", and 0, "closed", which also stands when
        // there are no settings.
        var chosen = draft.Type ?? (SignedIn.Settings is { create_club_default_type: true } ? 1 : 0);
        clubType.currentIndex = chosen;
        clubType.OnValueChange(SetClubType);
        // Called directly too, so that selectedIndex and the description are right before anybody
        // touches the segments.
        SetClubType(chosen);
        clubName.Focus();
    }

    void SetClubType(int index)
    {
        selectedIndex = index;
        clubTypeDescription.Term = "inclub.type_description." + types[index];
    }

    void EnsureCreate()
    {
        // Missing settings ask for level 0, and a price found neither there nor in the constants
        // is 0.
        var (least, cost) = (SignedIn.Settings?.club_creator_min_level ?? 0, GetCost());
        if (SignedIn.User is not { } player)
            return;
        // The checks run in this order and the first that fails ends it, so the player hears of
        // one obstacle at a time. Having exactly as many tokens as the price is enough.
        if (UserHelper.GetUserLevel(player) < least)
            Refuse(
                "clubs.club_creation_level_error",
                I18n.T("clubs.club_creation_level_error", "AMOUNT", least.ToString(CultureInfo.InvariantCulture))
            );
        else if (clubName.Text.Length is < ShortestName or > LongestName)
            Refuse("ensure_create_club_error", I18n.T("clubs.club_name_error"));
        else if (player.game_tokens < cost)
            CommonPopupsHelper.ShowNotEnoughTokensPopup("CreateClub", cost);
        else
            Ask();
    }

    static void Refuse(string id, string why) => PopupsScheduler.Show(new BasePopup(id) { Header = I18n.T("error"), Message = why });

    void Ask()
    {
        // The name is escaped, so that markup typed into it is shown as text and does not change
        // the look of the message.
        var popup = new BasePopup(Question)
        {
            Header = I18n.T("clubs.create_club_title"),
            Message = I18n.Ours(I18n.TFixer("clubs.club_ensure_creation_msg") + RichText.Escape(clubName.Text), maxLineLength: 35),
            Buttons = [new() { Title = I18n.T("clubs.create_club_title"), Callback = DoCreateClub }],
            Spends = true,
        };
        PopupsScheduler.Show(popup);
    }

    void DoCreateClub()
    {
        // Taken from the fields before DismissAll closes this form, because the failure callback
        // runs later and needs the values to open it again.
        var typed = new ClubDraft
        {
            Name = clubName.Text,
            Description = descriptionArea.Text,
            Type = selectedIndex,
        };
        PopupsScheduler.DismissAll();
        // Somebody else may have the name.
        ClubsActions.CreateClub(typed.Name, typed.Description, types[selectedIndex], onFailure: () => Open(typed));
    }
}
