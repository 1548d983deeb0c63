/*
 * Builds the popup for joining with a computer partner. The controls are made first, given to the
 * component and then placed in the panel, so the component drives the same instances that are on
 * screen. The links that need a finished component, such as the onboarding's way back to the
 * popup, are made last.
 */
using Quorzel.Interface;

namespace Quorzel;

sealed partial class CompetitionAiJoinPopup
{
    public static SceneObject Build()
    {
        // The grid gets the popup's width less the inner margin on both sides; FillAiCharacters
        // adds the items later.
        var (title, partners) = (
            new LocalizedText { Term = "games.with_ai_partner.title" },
            CompetitionAISelectionItem.Grid(Theme.PopupWidth - 2 * Theme.Space.InsideWide)
        );
        // Each call returns a scene object that carries its component, and the Get calls below
        // rely on that.
        var (points, signs, onboarding) = (
            DivisionPoints.Build(),
            CompetitionSigns.Build(Alignment.MiddleCenter),
            CompetitionAIOnboarding.Build()
        );
        // Neither button gets a term, because their texts contain a ticket's name or an amount,
        // which ShowTexts fills in once the competition is known.
        var (ticket, tokens) = (
            new GenericButton("JoinWithTicket") { Surface = Theme.Buttons.Green, Icon = "ticket" },
            new GenericButton("JoinWithTokens") { Surface = Theme.Buttons.Outline, Icon = "coin" }
        );
        var later = new GenericButton("ChooseFirst") { Surface = Theme.Buttons.SolidGrey, Term = "games.with_ai_partner.choose_first" };
        var popup = new CompetitionAiJoinPopup
        {
            title = title,
            avatarsContent = partners,
            prizeText = Theme.Title1.Label(Theme.BrassLight),
            seatsText = Theme.Title1.Label(Theme.BrassLight),
            points = points.Get<DivisionPoints>()!,
            signs = signs.Get<CompetitionSigns>()!,
            joinTicketButton = ticket,
            joinTokensButton = tokens,
            disabledButton = later,
            info = new IconButton("Info", "info"),
            onboarding = onboarding.Get<CompetitionAIOnboarding>()!,
            buttonsTray = new Column("Buttons", Theme.Space.BetweenTargets) { ExpandsWidth = true, Children = { ticket, tokens, later } },
        };
        // Must follow the making of the component, because it takes the prize and seats labels
        // from there to put them into the scene.
        var facts = new Row("Facts", Theme.Space.InsideWide, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.Inside),
            Components =
            {
                new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
            },
            Children =
            {
                Fact("coin", popup.prizeText, "games.with_ai_partner.prize"),
                points,
                Fact("seat", popup.seatsText, "games.with_ai_partner.players"),
            },
        };
        // The tray and the onboarding are neighbours at the end, and the component keeps one of
        // them active at a time.
        var panel = new PopupPanel("JoinWithPartner", "partner")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Title") { Components = { Theme.Headline1.Label(Theme.BrassLight), title } },
                PopupPanel.Line("Opposite", "games.with_ai_partner.opposite", Theme.Body2, Theme.Mist),
                partners,
                facts,
                signs,
                popup.buttonsTray,
                onboarding,
            },
        };
        // CloseOnboarding uses this reference without a check to turn the buttons back on.
        popup.onboarding.popup = popup;
        InCorner(panel, popup.info);
        return panel;
    }

    /// <summary>
    /// Takes the label itself and not a text, so that the component can change the number after it
    /// has been placed.
    /// </summary>
    static SceneObject Fact(string icon, Label number, string term)
    {
        number.Wraps = false;
        return new Column("Fact", alignment: Alignment.MiddleCenter)
        {
            Children =
            {
                new Row("Line", Theme.Space.Step, Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new Icon(icon, Theme.Brass),
                        new SceneObject("Number") { Components = { number } },
                    },
                },
                PopupPanel.Line("Name", term, Theme.Caption1, Theme.Mist),
            },
        };
    }

    /// <summary>Opposite the close button.</summary>
    static void InCorner(PopupPanel panel, SceneObject button)
    {
        (button.Transform.AnchorMin, button.Transform.AnchorMax) = (new(0, 1), new(0, 1));
        // Both anchors are at the top left corner, where y grows upwards, so a positive x and a
        // negative y move the button inwards by the same distance.
        button.Transform.AnchoredPosition = new(PopupPanel.CornerInset, -PopupPanel.CornerInset);
        panel.Corner.Children.Add(button);
    }
}
