using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>About the open competition: who holds it, and how to tell others of it; below, what it brings and what it costs.</summary>
sealed class InCompetitionInformation : Component
{
    const float Height = 112,
        PriceHeight = 96,
        PictureSize = 88,
        NameRoom = 480,
        BetweenParts = 40;

    public required PlayerPicture organizerAvatar { get; init; }
    public required ClubPicture ClubLogo { get; init; }
    public required PrizePicture systemCompetitionAvatar { get; init; }
    public required EmotePicture emoteHolder { get; init; }
    public required TextLabel organizerLogin { get; init; }
    public required TextLabel compID { get; init; }
    public required CompetitionSigns signs { get; init; }
    public required CompetitionPrizes prize { get; init; }
    public required TextLabel entryFee { get; init; }
    public required DivisionPoints points { get; init; }
    public required IconButton shareButton { get; init; }

    /// <summary>The room's name in what is told of buttons.</summary>
    public required string Location { get; init; }

    long? shownEmote;

    public static SceneObject Build(string location)
    {
        var (avatar, club, system, emote) = (
            new PlayerPicture(PictureSize),
            new ClubPicture(PictureSize),
            PrizePicture.Build(PictureSize),
            new EmotePicture(PictureSize)
        );
        var (prize, points, signs) = (CompetitionPrizes.Build(Theme.Title3), DivisionPoints.Build(), CompetitionSigns.Build());
        var (login, number, fee) = (
            new Words("Login", Theme.Title3, Theme.Ivory),
            new Words("Number", Theme.Caption1, Theme.Mist),
            new Words("Amount", Theme.Title3, Theme.Ivory)
        );
        var (info, share) = (new IconButton("Info", "info"), new IconButton("Share", "share"));
        var row = new InCompetitionInformation
        {
            organizerAvatar = avatar,
            ClubLogo = club,
            systemCompetitionAvatar = system.Get<PrizePicture>()!,
            emoteHolder = emote,
            organizerLogin = login.Label,
            compID = number.Label,
            signs = signs.Get<CompetitionSigns>()!,
            prize = prize.Get<CompetitionPrizes>()!,
            entryFee = fee.Label,
            points = points.Get<DivisionPoints>()!,
            shareButton = share,
            Location = location,
        };
        emote.Components.Add(new Button { Tints = Tints.None, Clicked = { emote.Component.Play } });
        emote.Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        points.Components.Add(new TooltipCreator { tooltipDir = TooltipDir.TooltipBottom, localizeKey = "competitions.division_points" });
        points.Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        info.Clicked.Add(row.ShowInfo);
        share.Clicked.Add(row.Share);
        return new Column("Information", 8)
        {
            ExpandsWidth = true,
            Components =
            {
                row,
                new LayoutElement { FlexibleHeight = 0 },
            },
            Children =
            {
                new Row("About", Theme.Space.BetweenBlocks)
                {
                    Height = Height,
                    Children =
                    {
                        avatar,
                        club,
                        system,
                        emote,
                        new Column("Organizer", spacing: 4)
                        {
                            Grows = true,
                            Children =
                            {
                                login,
                                new Row("Kind", Theme.Space.BetweenTargets) { Children = { number, signs } },
                            },
                        },
                        info,
                        share,
                    },
                },
                new Row("Price", BetweenParts)
                {
                    Height = PriceHeight,
                    Children =
                    {
                        Named("Prize", "competitions.competition_index.prize", prize),
                        Named("Fee", "competitions.competition_index.entry_fee", fee),
                        points,
                    },
                },
            },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().CurrentCompetition,
            competition =>
            {
                if (competition is not null)
                    RenderInformation(competition);
            }
        );

    void RenderInformation(Competition competition)
    {
        var isSystem = CompetitionsHelper.IsSystemCompetition(competition);
        ClubLogo.Object.SetActive(competition.group is not null);
        organizerAvatar.Object.SetActive(competition.group is null && !isSystem);
        systemCompetitionAvatar.Object.SetActive(competition.group is null && isSystem);
        if (competition.group is { } club)
            ClubLogo.Component.UpdateClubAvatar(club.avatar);
        else if (!isSystem)
            organizerAvatar.Component.SetUser(competition.user!);
        var game = I18n.T("games." + competition.game_module, applyRTL: false);
        RunTimeTextFixer.FixShortened(
            organizerLogin,
            competition.group?.name ?? (isSystem ? game : competition.user?.login ?? ""),
            NameRoom
        );
        compID.Text = isSystem && competition.group is null ? $"# {competition.id}" : I18n.Ours($"{game} · #{competition.id}");
        prize.Show(competition, namesItems: false);
        signs.Show(competition);
        ShowPrizePicture(competition, isSystem);
        entryFee.Text =
            competition.entry_fee > 0 ? competition.entry_fee.Value.Grouped() : I18n.T("competitions.competition_index.free_entry");
        points.Show(competition);
        shareButton.Object.SetActive(!competition.hide_invite_button);
    }

    /// <summary>An emote that can be won moves when it is pressed.</summary>
    void ShowPrizePicture(Competition competition, bool isSystem)
    {
        if (competition.with_ai_partnering == true)
        {
            emoteHolder.Object.SetActive(false);
            systemCompetitionAvatar.ShowComputer();
            return;
        }
        if (PrizePicture.TypeOf(competition) != PrizeType.Item)
        {
            emoteHolder.Object.SetActive(false);
            if (isSystem)
                systemCompetitionAvatar.Show(competition);
            return;
        }
        competition.reward_bundle!.GetItems(items =>
        {
            if (this == null || items.FirstOrDefault() is not { } first)
                return;
            var isEmote = isSystem && first.applies_on == ItemsHelpers.AppliesOn.Emote;
            emoteHolder.Object.SetActive(isEmote);
            systemCompetitionAvatar.Object.SetActive(isSystem && !isEmote && competition.group is null);
            if (isEmote && shownEmote != first.id)
                emoteHolder.Component.Show(first);
            else if (isSystem && !isEmote)
                systemCompetitionAvatar.Show(competition);
            shownEmote = isEmote ? first.id : null;
        });
    }

    void ShowInfo()
    {
        CompetitionsAnalytics.LogInAppButton("Info", Location);
        PopupsScheduler.Show(new BasePopup("comp_info_popup") { TemplatePath = "Competitions/CompetitionInfoPopUp" });
    }

    void Share()
    {
        CompetitionsAnalytics.LogInAppButton("Share", Location);
        if (UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { } competition)
            CommonPopupsHelper.ShowSharePopup(
                CompetitionActions.InviteToCompetition,
                ShareExternally,
                [.. (competition.players ?? []).Select(player => player.user?.id ?? 0)]
            );
    }

    /// <summary>For those who have never been here, in English whatever the player reads.</summary>
    internal static void ShareExternally() =>
        ShareSheetController.Sharing.ShareText(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{SignedIn.User?.login} invited you to join a competition {DeepLinking.SiteRoot}competitions/{UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition?.id}"
            )
        );

    static Column Named(string name, string term, SceneObject part) =>
        new(name)
        {
            Children =
            {
                new Words("Caption", Theme.Caption1, Theme.Mist) { Term = term },
                part,
            },
        };
}
