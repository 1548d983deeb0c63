using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using SkiaSharp;

namespace Quorzel;

/// <summary>A room on home: its picture and name, what is played there and for what, and a button with its price.</summary>
sealed class RoomsRenderer : Component
{
    const float ButtonHeight = 128,
        TitleHeight = 130,
        LockSize = 128,
        LockRises = 110,
        Inset = 20;
    const double Patience = 6;
    const int LineLength = 28;

    public static readonly Surface pill = new(Theme.Night.WithAlpha(200), Theme.Ivory) { Rim = Theme.Brass, RimWidth = 3 };

    public required Competition competition { get; init; }

    /// <summary>None where the card is one of a list.</summary>
    public required QuorzelGenericSwiper? swiper { get; init; }
    public required RoundedImage backgroundImage { get; init; }
    public required Image logo { get; init; }
    public required SceneObject beforeLoad { get; init; }
    public required SceneObject afterLoad { get; init; }
    public required GenericButton quickCompetitionButton { get; init; }
    public required SceneObject lockedImage { get; init; }

    /// <summary>Says below the lock what opens it.</summary>
    public required Hint whyLocked { get; init; }
    public required QuickEntry entry { get; init; }

    int index => Object.SiblingIndex;

    /// <summary>The player takes part already.</summary>
    bool IsEntered => competition is { mine: true, id: > 0 };

    public static SceneObject Build(Competition room, QuorzelGenericSwiper? swiper)
    {
        var (background, title, prizes) = (
            new RoundedImage
            {
                Radius = Theme.Radius.Popup,
                OutlineColor = Theme.Brass,
                OutlineWidth = 4,
            },
            new Image { KeepsProportions = true, TakesRays = false },
            CompetitionPrizes.Build(Theme.Title2, Alignment.MiddleCenter)
        );
        var button = new GenericButton("Enter")
        {
            Surface = Theme.Buttons.Play,
            Radius = Theme.Radius.Panel,
            Type = Theme.Title1,
            Height = ButtonHeight,
        };
        var lines = new Column("Texts", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Transform =
            {
                AnchorMin = default,
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                AnchoredPosition = new(0, Inset),
                SizeDelta = new(-2 * Inset, 0),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
            Children =
            {
                swiper == null && room.room_data!.index_name is { } name
                    ? PopupPanel.Line("Title", name, Theme.Title1, Theme.Ivory)
                    : new("Title")
                    {
                        Components =
                        {
                            title,
                            new LayoutElement { PreferredHeight = TitleHeight },
                            new Upright(),
                        },
                    },
            },
        };
        foreach (var term in room.room_data!.card_descriptions ?? [])
            lines.Children.Add(PopupPanel.Line("Description", term, Theme.Body2, Theme.Ivory));
        var points = DivisionPoints.Build();
        lines.Children.Add(new Row("PrizeLine", Theme.Space.BetweenBlocks, Alignment.MiddleCenter) { Children = { prizes, points } });
        lines.Children.Add(button);
        var (plate, why) = (new RoundedImage { Radius = Corners.Pill, TakesRays = false }, new Hint("WhyLocked", TooltipDir.TooltipBottom));
        pill.Cover(plate);
        var closed = new SceneObject("Lock")
        {
            ActiveSelf = room.locked == true,
            Transform = { Size = new(LockSize), AnchoredPosition = new(0, LockRises) },
            Components = { plate },
            Children = { new Icon("lock", Theme.BrassLight, LockSize / 2), why },
        };
        var (picture, skeleton, seen) = (
            new Filling("Picture", background, new Upright()),
            new LoadingStar(),
            new Filling("Seen") { Object = { ActiveSelf = false }, Children = { lines, Corner(room), closed } }
        );
        var card = new RoomsRenderer
        {
            competition = room,
            swiper = swiper,
            backgroundImage = background,
            logo = title,
            beforeLoad = skeleton,
            afterLoad = seen,
            quickCompetitionButton = button,
            lockedImage = closed,
            whyLocked = why,
            entry = new() { Source = "quick_competition_room" },
        };
        Theme.Panel.Cover(background);
        button.Clicked.Add(card.OnClick);
        prizes.Get<CompetitionPrizes>()!.Show(room);
        points.Get<DivisionPoints>()!.Show(room);
        return new("Room")
        {
            Components =
            {
                new Button
                {
                    Target = background,
                    Tints = Tints.None,
                    Clicked = { card.OnClick },
                },
                card,
                card.entry,
            },
            Children = { picture, skeleton, seen },
        };
    }

    protected override void WhenCreated()
    {
        entry.Show(competition);
        entry.ViewsChanged = ShowPrice;
        ShowPrice();
        LoadPictures().Forget();
        CallLater(Reveal, Patience);
    }

    /// <summary>What explains the room, and the tickets that open it.</summary>
    static SceneObject Corner(Competition room)
    {
        var info = new IconButton("Info", "info") { Surface = pill };
        var corner = new SceneObject("Corner")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(0, 1),
                Pivot = new(0, 1),
                AnchoredPosition = new(Inset, -Inset - RoomsList.PlateHeight / 2),
            },
            Components =
            {
                new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { info },
        };
        info.Clicked.Add(() => RoomInfoPopup.Open(room));
        if (room.GetTicketsCount() is > 0 and var tickets)
        {
            corner.Children.Add(
                new GenericButton("Tickets")
                {
                    Surface = pill,
                    Radius = Corners.Pill,
                    Icon = "ticket",
                    IconColor = Theme.BrassLight,
                    IconSize = Theme.IconSize.Small,
                    Type = Theme.Body2_Bold,
                    Height = 80,
                    Text = I18n.T("competition.ticket_home", "NUM", tickets.ToString(CultureInfo.InvariantCulture), count: tickets),
                    Clicked = { () => CompetitionPopupsHelper.ShowCompetitionTicketInfoPopup(room.game_module ?? "") },
                }
            );
        }
        return corner;
    }

    void ShowPrice()
    {
        if (competition.locked == true)
        {
            quickCompetitionButton.Icon = "lock";
            quickCompetitionButton.Surface = Theme.Buttons.SolidGrey;
            quickCompetitionButton.Component.SetText(I18n.T("rooms.locked"));
        }
        else if (IsEntered)
            quickCompetitionButton.Component.SetText(I18n.T("competitions.look"));
        else
            EntryPrice.Show(quickCompetitionButton, competition);
    }

    async Task LoadPictures()
    {
        var room = competition.room_data!;
        var pictures = await Task.WhenAll(
            ImageLoader.LoadSpriteAsync(swiper == null ? room.index_image : room.card_image),
            ImageLoader.LoadSpriteAsync(I18n.IsCurrentLangRTL() ? room.card_title_ar_image : room.card_title_en_image)
        );
        if (this == null)
            return;
        if (pictures[0] is { } background)
            (backgroundImage.Sprite, backgroundImage.Color) = (background, SKColors.White);
        logo.Sprite = pictures[1];
        Reveal();
    }

    void Reveal()
    {
        beforeLoad.SetActive(false);
        afterLoad.SetActive(true);
    }

    void OnClick()
    {
        if (swiper.OrNull() is { } all && all.CurrentIndex != index)
            all.ChangeContent(index);
        else if (competition.locked == true)
            ExplainLock();
        else if (IsEntered)
            CompetitionActions.GoToRoom(competition.id);
        else
            entry.Enter();
    }

    void ExplainLock()
    {
        var text = I18n.T(competition.room_data!.lock_info_term ?? "competition_is_locked", LineLength);
        if (competition.daily_limit is { } needed)
        {
            text +=
                '\n'
                + I18n.T(
                    "rooms.wins",
                    new Dictionary<string, string>
                    {
                        ["MAX"] = needed.ToString(CultureInfo.InvariantCulture),
                        ["CURRENT"] = (competition.current_streak_count ?? 0).ToString(CultureInfo.InvariantCulture),
                    }
                );
        }
        whyLocked.Text = text;
        whyLocked.Component.Render();
    }
}
