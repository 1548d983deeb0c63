/*
 * Lets the player pick a computer partner and join a competition by ticket or tokens.
 * OnPopupLoaded chooses the ticket, fills in the texts and lists the characters; SelectAIIndex
 * then marks one and brings up the ways to pay. If the settings and the game call for it, a second
 * popup asks for a bidding option and answers through SetCharacterOptionsData. JoinCompetition
 * closes the popup and sends the choice to matchmaking or as a request to join.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CompetitionAiJoinPopup>("Competitions/CompetitionAIJoinPopUp")]

namespace Quorzel;

/// <summary>The player chooses a computer partner and the way to pay, and joins a competition with him.</summary>
sealed partial class CompetitionAiJoinPopup : PopupRenderer<CompetitionAiJoinPopupParameters>, ITemplate
{
    /// <summary>
    /// The options popup dismisses itself by the same text as OptionsId, written out there, so the
    /// two must stay equal.
    /// </summary>
    const string Id = "comp_ai_select_popup",
        OptionsId = "comp_ai_option_selecting";
    const int Most = 6;

    /// <summary>
    /// The two ticket names are spelled like the payment methods sent on joining. currentPayType
    /// only holds one of these, as the tokens button passes its own string.
    /// </summary>
    public enum PayType
    {
        generic_ticket,
        game_module_ticket,
        Tokens,
    }

    public required LocalizedText title { get; init; }
    public required SceneObject avatarsContent { get; init; }
    public required Label prizeText { get; init; }
    public required Label seatsText { get; init; }
    public required DivisionPoints points { get; init; }
    public required CompetitionSigns signs { get; init; }
    public required GenericButton joinTicketButton { get; init; }
    public required GenericButton joinTokensButton { get; init; }

    /// <summary>Stands in for them until a partner is chosen.</summary>
    public required GenericButton disabledButton { get; init; }
    public required GenericButton info { get; init; }
    public required SceneObject buttonsTray { get; init; }
    public required CompetitionAIOnboarding onboarding { get; init; }

    readonly List<CompetitionAISelectionItem> renderedItems = [];
    CompetitionAiJoinPopupParameters asked = new();
    Item? shouldBeUsedTicket;
    PayType currentPayType;
    string? selectedOption,
        optionType;
    /// <summary>
    /// Also a position in renderedItems. At -1 both join buttons stay hidden, so JoinCompetition is
    /// not reached from them without a partner.
    /// </summary>
    int selectedIndex = -1;

    /// <summary>
    /// Usable only after OnPopupLoaded has stored parameters that have a Model.
    /// </summary>
    Competition Competition => asked.Model!;

    public override void OnPopupLoaded(CompetitionAiJoinPopupParameters parameters)
    {
        // Stored first, as all the steps below read it. A game ticket goes before the competition
        // ticket; with neither, shouldBeUsedTicket is null and the ticket button stays hidden.
        asked = parameters;
        (shouldBeUsedTicket, currentPayType) = asked.GameTicket is { } own
            ? (own, PayType.game_module_ticket)
            : (asked.CompTicket, PayType.generic_ticket);
        // The onboarding writes this key after its last page; until then the tips take the place
        // of the buttons.
        var isNew = StorageHelper.ES3_Load(StorageHelper.WithAiPartner, "") == "";
        onboarding.Object.SetActive(isNew);
        ActiveButtonsTrey(!isNew);
        ShowTexts();
        joinTicketButton.Component.OnClickAction(() =>
            JoinCompetition(currentPayType == PayType.game_module_ticket ? "game_module_ticket" : "generic_ticket")
        );
        joinTokensButton.Component.OnClickAction(() => JoinCompetition("tokens"));
        disabledButton.Component.OnClickAction(() => ToastMessage.ShowText(I18n.T("games.with_ai_partner.select_ai")));
        info.Component.OnClickAction(() => CompetitionAIInfo.Show(Competition.game_module));
        ShowWaysToPay();
        FillAiCharacters();
    }

    public void ActiveButtonsTrey(bool isShown) => buttonsTray.SetActive(isShown);

    /// <summary>
    /// Called by the options popup. Where that popup does not open, both values stay null and are
    /// sent so.
    /// </summary>
    public void SetCharacterOptionsData(string? optionValue, string? optionType) =>
        (selectedOption, this.optionType) = (optionValue, optionType);

    public void SelectAIIndex(int index, long id)
    {
        // The old item is unmarked before the new one is marked, so pressing the chosen item again
        // leaves it marked.
        if (selectedIndex >= 0)
            renderedItems[selectedIndex].SelectionState(false);
        // The question needs the flag, at least one option and a game with bidding partners.
        // Otherwise the partner is chosen without it.
        if (
            SignedIn.Settings is { tarneeb_ai_options_popup: true, ai_partner_bid_options.Count: > 0 } settings
            && GameStore.GetGame(Competition.game_module) is { HasBiddingPartners: true }
        )
        {
            // The name becomes part of the key under which the answer is stored, and is empty if
            // no character has this id.
            PopupsScheduler.Show(
                new BasePopup<CompetitionsAiOptionsPopupParameters>(OptionsId)
                {
                    TemplatePath = "Competitions/CompetitionAiOptionsSelector",
                    BlurBackground = true,
                    Parameters =
                    {
                        CharacterName = settings.ai_characters?.Find(character => character.id == id)?.login ?? "",
                        Popup = this,
                    },
                }
            );
        }
        renderedItems[index].SelectionState(true);
        selectedIndex = index;
        ShowWaysToPay();
    }

    void ShowTexts()
    {
        title.SetParameter("GAME", I18n.T("games." + Competition.game_module, applyRTL: false));
        prizeText.Text = (Competition.prize ?? 0).Grouped();
        seatsText.Text = (Competition.num_seats ?? 0).ToString(CultureInfo.InvariantCulture);
        points.Show(Competition);
        // Show both fills the signs and tells whether there are any, so an empty row is hidden.
        signs.Object.SetActive(signs.Show(Competition));
        // Without a ticket the name is empty, but ShowWaysToPay hides the button in that case.
        joinTicketButton.Text = I18n.T("games.with_ai_partner.join_ticket", "TICKET", shouldBeUsedTicket?.GetName() ?? "");
        joinTokensButton.Text = I18n.T("competitions.quick.fee", "AMOUNT", (Competition.entry_fee ?? 0).Grouped());
    }

    /// <summary>
    /// Run on loading and after each choice. With no partner only the placeholder shows; with a
    /// partner, a ticket and HideTokens set, only the ticket button does.
    /// </summary>
    void ShowWaysToPay()
    {
        var isChosen = selectedIndex >= 0;
        disabledButton.Object.SetActive(!isChosen);
        joinTicketButton.Object.SetActive(isChosen && shouldBeUsedTicket is not null);
        joinTokensButton.Object.SetActive(isChosen && !asked.HideTokens);
    }

    /// <summary>Those who play here come first.</summary>
    void FillAiCharacters()
    {
        // A competition without a list counts as allowing none, so SetData gets false for each
        // character.
        var allowed = Competition.ai_character_ids ?? [];
        // True sorts before false and the sort is stable, so the settings' order holds within both
        // groups. With ids 1 to 8 and only 7 allowed, the result is 7, 1, 2, 3, 4, 5, and Take
        // cuts off the rest.
        foreach (
            var (i, character) in (SignedIn.Settings?.ai_characters ?? [])
                .OrderByDescending(character => allowed.Contains(character.id))
                .Take(Most)
                .Index()
        )
        {
            var item = new CompetitionAISelectionItem();
            avatarsContent.Children.Add(item);
            item.SetData(character, i, allowed.Contains(character.id), SelectAIIndex);
            // Added in the order of i, so that the index an item was given finds it here again.
            renderedItems.Add(item);
        }
    }

    void JoinCompetition(string paymentMethod)
    {
        PopupsScheduler.Dismiss(Id);
        // Read into locals, so the callback below uses the competition itself and does not come
        // back to the dismissed popup for it.
        var (competition, partner) = (Competition, renderedItems[selectedIndex].GetID());
        // Rapid competitions go to matchmaking; for others the request carries a callback that
        // leads to the room.
        if (CompetitionsHelper.IsRapidCompetition(competition))
            RegularGamesActions.JoinCompetitionsMatchmaking(
                competition,
                paymentMethod,
                asked.From,
                asked.FromId,
                partner,
                selectedOption,
                optionType
            );
        else
            CompetitionActions.RequestToJoin(
                competition,
                paymentMethod,
                asked.From,
                asked.FromId,
                () => CompetitionActions.GoToRoom(competition.id),
                partner,
                selectedOption,
                optionType
            );
    }
}
