using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A player with the backs of his cards.</summary>
public sealed partial class GameTreeProfile : Component
{
    const float CardWidth = 70,
        CardHeight = 97,
        BelowPicture = 30,
        PlateHeight = 62,
        PlateInset = 20,
        FromEdge = 8;

    public required Image[] cardImages { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI loginTextUI { get; init; }
    public required SceneObject plate { get; init; }

    /// <summary>Shines above the crown.</summary>
    public required Skia.SkottiePlayerV2 skottiePlayer { get; init; }

    long shown = -1;

    public static SceneObject Build(SeatPlace place)
    {
        var (picture, name) = (new PlayerPicture(2 * place.Radius), new PlayerName(Theme.Body2_Bold));
        name.Component.smallestSize = Theme.Caption2.Size;
        name.Component.widest = TableLayout.Current.Screen.X - 2 * (MathF.Abs(place.Middle.X) + PlateInset + FromEdge);
        var plate = new SceneObject("TimerBox")
        {
            Transform = { AnchoredPosition = new(0, -place.Radius - BelowPicture), Size = new(0, PlateHeight) },
            Components =
            {
                Theme.Pill.Image(),
                new HorizontalGroup { Padding = new(PlateInset, 0), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { name },
        };
        var cards = Enumerable
            .Range(0, 3)
            .Select(_ => new Image
            {
                KeepsProportions = true,
                TakesRays = false,
                Enabled = false,
            })
            .ToArray();
        var glint = new Skia.SkottiePlayerV2 { lottieFile = Resources.Load<TextFile>("Animations/Glint") };
        var profile = new SceneObject("Profile")
        {
            Transform = { AnchoredPosition = place.Middle },
            Components =
            {
                new GameTreeProfile
                {
                    cardImages = cards,
                    avatar = picture.Component,
                    loginTextUI = name.Component,
                    plate = plate,
                    skottiePlayer = glint,
                },
            },
        };
        foreach (var card in cards)
            profile.Children.Add(new("Card") { Transform = { Size = new(CardWidth, CardHeight) }, Components = { card } });
        profile.Children.Add(picture);
        profile.Children.Add(plate);
        profile.Children.Add(
            new("Glint")
            {
                ActiveSelf = false,
                Transform = { Size = new(GlintSize) },
                Components =
                {
                    new Image { TakesRays = false },
                    glint,
                },
            }
        );
        return profile;
    }

    public void Render(MinUser? user)
    {
        var id = string.IsNullOrEmpty(user?.login) ? 0 : user.id;
        if (shown == id)
            return;
        shown = id;
        Rest();
        foreach (var card in cardImages)
            card.Enabled = false;
        if (id == 0)
        {
            avatar.SetEmptySeat();
            loginTextUI.SetEmptyUser();
            return;
        }
        avatar.SetUser(user!);
        loginTextUI.SetUser(user!, ItemsHelpers.DARK_BACKGROUND);
        if (new ActiveCustomItems(user!.active_custom_items).GetCustomAppliesOnId("card_back").Count == 0)
            return;
        Enter();
        ItemsHelpers.GetActiveItem(user.active_custom_items, "card_back", item => ShowCards(id, item).Forget());
    }

    async Task ShowCards(long player, Item? back)
    {
        if (
            back?.asset_name is not { Length: > 0 } address
            || await AddressablesSpriteLoader.LoadSprite(address + "_ui", remote: true) is not { } sprite
        )
            return;
        if (this == null || shown != player)
        {
            AddressablesSpriteLoader.ReleaseSprite(address + "_ui");
            return;
        }
        Object.Destroyed += _ => AddressablesSpriteLoader.ReleaseSprite(address + "_ui");
        foreach (var card in cardImages)
            (card.Sprite, card.Enabled) = (sprite, true);
    }
}
