using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Home;

/// <summary>The way to the competitions, for those games that have some, with the player's tickets on it.</summary>
sealed partial class HomeCompetitionsButton : Component
{
    const float LabelHeight = 52,
        LabelRises = 35,
        LabelRests = 25,
        LabelInset = 64;
    const double LabelTime = 0.4,
        LabelDelay = 0.5;

    public required Image compIcon { get; init; }
    public required GenericButton compTicket { get; init; }

    bool animatedCompTicket;

    public static HomeCompetitionsButton AddTo(GenericButton button)
    {
        var tickets = new GenericButton("Tickets")
        {
            Surface = new(Theme.Brass, Theme.Ink),
            Radius = Corners.Pill,
            Icon = "ticket",
            IconSize = Theme.IconSize.Small,
            Type = Theme.Caption2,
            Height = LabelHeight,
            Object = { ActiveSelf = false },
        };
        tickets.Components.Add(new ContentFitter { Width = Fit.Preferred });
        tickets.Transform.AnchoredPosition = new(0, LabelRests);
        button.Children.Add(
            new SceneObject("Corner")
            {
                Transform =
                {
                    AnchorMin = new(1, 1),
                    AnchorMax = new(1, 1),
                    Size = default,
                    AnchoredPosition = new(-LabelInset, -LabelRests),
                },
                Components = { new LayoutElement { IgnoresLayout = true } },
                Children = { tickets },
            }
        );
        var rules = new HomeCompetitionsButton { compIcon = button.Picture.Image, compTicket = tickets };
        tickets.Clicked.Add(() => CompetitionPopupsHelper.ShowCompetitionTicketInfoPopup(HomeHub.GetCurrentGame()!));
        button.Components.Add(rules);
        return rules;
    }

    public void RenderCompButton()
    {
        var game = HomeHub.GetCurrentGame()!;
        Object.SetActive(IsAvailable(game));
        var isEvent = SignedIn.Settings?.duva_event_game_modules?.Contains(game) == true;
        compIcon.Sprite = Icon.Load(isEvent ? "events" : "trophy");
        Object.Get<ButtonFace>()!.Surface =
            isEvent ? Theme.Buttons.Yellow
            : HomeActionsButtonLayout.CurrentHomeLayout == HomeLayout.NormalLayout ? Theme.Buttons.SolidGrey
            : Theme.Buttons.Green;
        RenderCompTicketsLabel(game);
        if (
            Object.IsActive
            && SignedIn.Settings is { competitions_button_animation: true }
            && !StorageHelper.ES3_Load(StorageHelper.CompetitionButtonAnimation, false)
        )
            PlayAnimation();
    }

    void RenderCompTicketsLabel(string game)
    {
        var tickets = GameItemsHelper.NumberOfAvailableTickets(SignedIn.User?.competition_tickets, game);
        compTicket.Object.SetActive(tickets > 0);
        compTicket.Component.SetText(tickets.ToString(CultureInfo.InvariantCulture));
        if (animatedCompTicket || !compTicket.Object.IsActive)
            return;
        animatedCompTicket = true;
        QuorzelAnimationHelper.MoveYSnap(compTicket.Transform, LabelRises, LabelRests, (float)LabelTime, (float)LabelDelay);
    }

    static bool IsAvailable(string game) =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.engine_competition_game_modules?.Contains(game) == true
        && (
            SignedIn.Settings is not { hide_competitions: true } settings
            || settings.shown_competitions_game_modules?.Contains(game) == true
        );
}
