using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.CompetitionSuggestedPopup>("Competitions/CompetitionSuggested")]

namespace Quorzel;

/// <summary>Presents one competition: what it costs and brings, before the player goes in.</summary>
sealed class CompetitionSuggestedPopup : PopupRenderer<CompetitionSuggestedPopupParameters>, ITemplate
{
    const float PictureSize = 140;

    public required Label title { get; init; }
    public required Label about { get; init; }
    public required PrizePicture picture { get; init; }
    public required CompetitionPrizes prizes { get; init; }
    public required CompetitionSigns signs { get; init; }
    public required DivisionPoints points { get; init; }
    public required Label balance { get; init; }
    public required QuorzelGenericButton redirectButton { get; init; }
    public required SceneObject adsRewardIcon { get; init; }
    public required SceneObject tokenIcon { get; init; }

    public static SceneObject Build()
    {
        var (picture, prizes, signs, points) = (
            PrizePicture.Build(PictureSize),
            CompetitionPrizes.Build(Theme.Headline1),
            CompetitionSigns.Build(),
            DivisionPoints.Build()
        );
        var (advert, go) = (
            new Icon("play", Theme.Ivory, Theme.IconSize.Large, "Advert"),
            new GenericButton("Go")
            {
                Surface = Theme.Buttons.Green,
                Icon = "coin",
                Text = "0",
                Spacing = 16,
            }
        );
        go.Children.Add(advert);
        var popup = new CompetitionSuggestedPopup
        {
            title = Theme.Headline1.Label(Theme.BrassLight),
            about = Theme.Body2.Label(Theme.Mist),
            balance = Theme.Body2.Label(Theme.Mist),
            picture = picture.Get<PrizePicture>()!,
            prizes = prizes.Get<CompetitionPrizes>()!,
            signs = signs.Get<CompetitionSigns>()!,
            points = points.Get<DivisionPoints>()!,
            redirectButton = go.Component,
            adsRewardIcon = advert,
            tokenIcon = go.Picture,
        };
        var field = new Row("Prize", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.Inside),
            Components =
            {
                new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
            },
            Children =
            {
                picture,
                new Column("Texts", 4)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children =
                    {
                        new Words("Caption", Theme.Body2, Theme.Mist, atStart: true, wraps: true) { Term = "competitions.winners_share" },
                        prizes,
                    },
                },
                points,
            },
        };
        return new PopupPanel("CompetitionSuggested", "trophy")
        {
            Components = { popup },
            Children =
            {
                new Column("Header")
                {
                    ExpandsWidth = true,
                    Children =
                    {
                        new("Title") { Components = { popup.title } },
                        new("About") { Components = { popup.about } },
                    },
                },
                field,
                signs,
                new Words("Balance", popup.balance, atStart: true),
                go,
            },
        };
    }

    public override void OnPopupLoaded(CompetitionSuggestedPopupParameters parameters)
    {
        if (parameters.Competition is not { } competition)
            return;
        title.Text = CompetitionsHelper.GetTitle(competition);
        about.Text = I18n.T(
            "competitions.game_and_players",
            new Dictionary<string, string>
            {
                ["GAME"] = I18n.T("games." + competition.game_module, applyRTL: false),
                ["PLAYERS"] = (competition.num_seats ?? 0).ToString(CultureInfo.InvariantCulture),
            },
            count: competition.num_seats
        );
        picture.Show(competition);
        prizes.Show(competition, onlyFirst: true);
        points.Show(competition);
        signs.Object.SetActive(signs.Show(competition));
        balance.Text = I18n.T("competitions.you_have", "AMOUNT", StringHelpers.NumberFormat(SignedIn.User?.game_tokens ?? 0));
        redirectButton.OnClick(() => Go(parameters.Action));
        if (parameters.OpensRoom)
        {
            // There he decides whether he joins.
            balance.Text = FeeOf(competition);
            adsRewardIcon.SetActive(false);
            tokenIcon.SetActive(false);
            redirectButton.SetText(I18n.T("competitions.join_code_popup.go"));
            return;
        }
        var isForAds = CompetitionsHelper.IsAdsCompetition(competition);
        adsRewardIcon.SetActive(isForAds);
        tokenIcon.SetActive(!isForAds && competition.entry_fee > 0);
        redirectButton.SetText(
            isForAds ? I18n.T("competitions.enter_for_adverts")
            : competition.entry_fee > 0
                ? I18n.T("competitions.enter_for", "AMOUNT", StringHelpers.NumberFormat(competition.entry_fee.Value))
            : I18n.T("competitions.enter_free")
        );
    }

    static string FeeOf(Competition competition) =>
        competition.entry_fee > 0
            ? I18n.Ours(
                $"{I18n.T("competitions.competition_index.entry_fee", applyRTL: false)}: {StringHelpers.NumberFormat(competition.entry_fee.Value)}"
            )
            : I18n.T("competitions.competition_index.free_entry");

    void Go(Action? action)
    {
        if (SignedIn.User is { } user && CompetitionsHelper.IsUserBanned(user))
        {
            CompetitionPopupsHelper.ShowBannedPopup(user);
            return;
        }
        PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
        action?.Invoke();
    }
}

/// <summary>What a competition brings for the player's division, where one is running.</summary>
sealed class DivisionPoints : Component
{
    const float IconSize = 52;

    public required Label text { get; init; }

    public static SceneObject Build()
    {
        var label = Theme.Title2.Label(Theme.Ivory);
        label.Wraps = false;
        var icon = new Icon(null, SkiaSharp.SKColors.White, IconSize);
        icon.Image.Sprite = Resources.Load<Sprite>("Competitions/division-points");
        return new Row("DivisionPoints", 8, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Components = { new DivisionPoints { text = label } },
            Children = { icon, new Words("Amount", label) },
        };
    }

    public void Show(Competition competition, bool isOffered = true)
    {
        Object.SetActive(isOffered && Divisions.Helper.CanShowDivisionsPoint(competition) && competition.division_points > 0);
        text.Text = "+" + (competition.division_points ?? 0).Grouped();
    }
}
