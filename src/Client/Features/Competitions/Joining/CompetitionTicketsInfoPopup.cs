using System.Globalization;
using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CompetitionTicketsInfoPopup>("Competitions/CompetetionsTicketInfoPopup")]

namespace Quorzel;

/// <summary>Tells how many tickets the player has for the competitions of a game, and leads to them.</summary>
sealed class CompetitionTicketsInfoPopup : Component, ITemplate
{
    const float PictureSize = 240;

    public required LocalizedText descText { get; init; }
    public required DesignButton goToCompButton { get; init; }

    string module = "";

    public static SceneObject Build()
    {
        var popup = new CompetitionTicketsInfoPopup
        {
            descText = new() { Term = "competitions.tickets_info.message" },
            goToCompButton = new("Go") { Term = "competitions.tickets_info.go" },
        };
        popup.goToCompButton.Clicked.Add(popup.GoToCompetitions);
        return new PopupPanel("TicketsInfo", "ticket")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("competitions.tickets_info.title"),
                new SceneObject("Picture")
                {
                    Components =
                    {
                        new Image
                        {
                            Sprite = Resources.Load<Sprite>("Competitions/ticket"),
                            KeepsProportions = true,
                            TakesRays = false,
                        },
                        new LayoutElement { Height = PictureSize },
                    },
                },
                new SceneObject("Text") { Components = { Theme.Body1.Label(Theme.Ivory), popup.descText } },
                popup.goToCompButton,
            },
        };
    }

    /// <param name="gameModule">None for home's game.</param>
    public void Initialize(string? gameModule)
    {
        module = string.IsNullOrEmpty(gameModule) ? HomeHub.GetCurrentGame() ?? "" : gameModule;
        var count = GameItemsHelper.NumberOfAvailableTickets(SignedIn.User?.competition_tickets, module);
        descText.Count = count;
        descText.SetParameter("NUM", count.ToString(CultureInfo.InvariantCulture));
        descText.SetParameter("GAME", I18n.T("games." + module, applyRTL: false));
    }

    void GoToCompetitions()
    {
        PopupsScheduler.DismissAll();
        if (HomeHub.GetCurrentGame() != module)
            OurSceneManager.GoToGameIndex(module, directToHome: false);
        OurSceneManager.GoToScene("AllCompetitions");
    }
}
