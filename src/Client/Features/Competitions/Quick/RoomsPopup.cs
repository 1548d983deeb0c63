using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.RoomsPopup>("Rooms/RoomsPopup")]

namespace Quorzel;

/// <summary>Tables with a fee and a prize for home's game.</summary>
sealed class RoomsPopup : Component, ITemplate
{
    const string Id = "rooms_popup";
    const float CardWidth = 620,
        CardHeight = 460,
        TwoPlayersIcon = 72;

    public required Swiper roomsParentSwiper { get; init; }
    public required SceneObject roomLoadingSkeleton { get; init; }
    public required SceneObject twoPlayersImage { get; init; }

    public static SceneObject Build()
    {
        var (rooms, loading, two) = (
            new Swiper("Rooms", CardWidth, CardHeight),
            new LoadingStar(),
            new Icon("friends", Theme.Brass, TwoPlayersIcon) { Object = { ActiveSelf = false } }
        );
        return new PopupPanel("Rooms", "table")
        {
            Components =
            {
                new RoomsPopup
                {
                    roomsParentSwiper = rooms,
                    roomLoadingSkeleton = loading,
                    twoPlayersImage = two,
                },
            },
            Children =
            {
                PopupPanel.Header("rooms.title"),
                new SceneObject("TwoPlayers")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { two },
                },
                loading,
                rooms,
            },
        };
    }

    protected override void WhenStarted() =>
        QuorzelAPI.Ask(
            "get",
            "rooms",
            new() { ["game_module"] = UniduxWrapper.State.GetState<GameListState>().gameName },
            answer =>
            {
                if (this != null)
                    Show(Json.Read<List<Room>>(answer["rooms"]) ?? []);
            },
            () => roomLoadingSkeleton.OrNull()?.SetActive(false)
        );

    void Show(List<Room> rooms)
    {
        roomLoadingSkeleton.SetActive(false);
        twoPlayersImage.SetActive(rooms is [var first, ..] && first.IsTwoSeats());
        roomsParentSwiper.SetItems(rooms.ConvertAll(room => Card(room, () => Play(room))));
    }

    static SceneObject Card(Room room, Action play)
    {
        var face = new RoundedImage { Radius = Theme.Radius.Popup };
        var isColoured = SKColor.TryParse(room.color_1, out var top) & SKColor.TryParse(room.color_2, out var bottom);
        (isColoured ? new Surface(top, bottom, Theme.Ivory) { Rim = Theme.Brass, RimWidth = 3 } : Theme.Row).Cover(face);
        var (name, prizes) = (Theme.Headline1.Label(Theme.BrassLight), CompetitionPrizes.Build(Theme.Title1, Alignment.MiddleCenter));
        name.Wraps = false;
        var heading = new Words("Name", name);
        RunTimeTextFixer.Fix(name, room.name ?? "");
        prizes.Get<CompetitionPrizes>()!.Show(new Competition { reward_bundle = room.reward_bundle });
        return new Column("Room", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components = { face },
            Children =
            {
                heading,
                prizes,
                new GenericButton("Play")
                {
                    Surface = Theme.Buttons.Play,
                    Type = Theme.Title1,
                    Icon = "coin",
                    Clicked = { play },
                    Text =
                        room.entry_fee == 0
                            ? I18n.T("home.play_now")
                            : I18n.T("competitions.quick.fee", "AMOUNT", room.entry_fee.Grouped()),
                },
            },
        };
    }

    static void Play(Room room)
    {
        if (RegularGamesInit.CurrentGame is > 0 and var seat)
            CommonPopupsHelper.ShowAlreadyInGamePopup(seat);
        else if (room.entry_fee > (SignedIn.User?.game_tokens ?? 0))
            CommonPopupsHelper.ShowNotEnoughTokensPopup("RoomEntryFee", room.entry_fee);
        else
        {
            SoundManager.PlaySound("GameEvent/play_level");
            PopupsScheduler.Dismiss(Id);
            RegularGamesActions.PlayRoomGame(room.id, room.game_module ?? "");
        }
    }
}
