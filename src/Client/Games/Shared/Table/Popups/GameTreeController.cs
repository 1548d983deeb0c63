using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Shows who will play at the table, each in his place.</summary>
public sealed class GameTreeController : Component
{
    public required IReadOnlyList<GameTreeProfile> gameTreeProfles { get; init; }

    public static SceneObject Build()
    {
        var profiles = TableLayout.Current.Seats.Select(GameTreeProfile.Build).ToArray();
        var tree = new SceneObject("GameTree") { Components = { new GameTreeController { gameTreeProfles = Array.ConvertAll(profiles, profile => profile.Get<GameTreeProfile>()!) } } };
        foreach (var profile in profiles)
            tree.Children.Add(profile);
        return tree;
    }

    public void Render()
    {
        for (var i = 0; i < gameTreeProfles.Count; i++)
        {
            var seat = GameStore.MapIndexToRealIndex(i);
            gameTreeProfles[i].Object.SetActive(seat >= 0);
            if (seat >= 0)
                gameTreeProfles[i].Render(GameStore.GetPlayer(seat) is { HasValues: true } player ? Json.Read<MinUser>(player) : null);
        }
    }
}

/// <summary>A player with the backs of his cards. He pops up when he has sat down.</summary>
public sealed class GameTreeProfile : Component
{
    const float CardWidth = 84, CardHeight = 116, Raised = 0.9f, Spread = 52, Turned = 16, BelowPicture = 30, PlateHeight = 62;
    const double Wait = 0.15, Fade = 0.2, NextPart = 0.1;

    public required Image[] cardImages { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI loginTextUI { get; init; }
    public required SceneObject plate { get; init; }

    long shown = -1;

    public static SceneObject Build(SeatPlace place)
    {
        var (picture, name) = (new PlayerPicture(2 * place.Radius), new PlayerName(Theme.Body2_Bold));
        var plate = new SceneObject("TimerBox")
        {
            Transform = { AnchoredPosition = new(0, -place.Radius - BelowPicture), Size = new(0, PlateHeight) },
            Components = { new RoundedImage { Color = Theme.Night, Radius = Corners.Pill, OutlineColor = Theme.Line, OutlineWidth = Theme.Hairline }, new HorizontalGroup { Padding = new(20, 0), Alignment = Alignment.MiddleCenter }, new ContentFitter { Width = Fit.Preferred } },
            Children = { name },
        };
        var cards = Enumerable.Range(0, 3).Select(_ => new Image { KeepsProportions = true, TakesRays = false, Enabled = false }).ToArray();
        var profile = new SceneObject("Profile")
        {
            Transform = { AnchoredPosition = place.Middle },
            Components = { new GameTreeProfile { cardImages = cards, avatar = picture.Component, loginTextUI = name.Component, plate = plate } },
        };
        for (var i = 0; i < cards.Length; i++)
            profile.Children.Add(new($"Card{i}") { Transform = { Size = new(CardWidth, CardHeight), AnchoredPosition = new((i - 1) * Spread, place.Radius * Raised), Angle = (1 - i) * Turned }, Components = { cards[i] } });
        profile.Children.Add(picture);
        profile.Children.Add(plate);
        return profile;
    }

    public void Render(MinUser? user)
    {
        var id = string.IsNullOrEmpty(user?.login) ? 0 : user.id;
        if (shown == id)
            return;
        shown = id;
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
        Enter();
        ItemsHelpers.GetActiveItem(user!.active_custom_items, "card_back", item => ShowCards(id, item).Forget());
    }

    async Task ShowCards(long player, Item? back)
    {
        if (back?.asset_name is not { Length: > 0 } address || await AddressablesSpriteLoader.LoadSprite(address + "_ui", remote: true) is not { } sprite)
            return;
        if (this == null || shown != player)
        {
            AddressablesSpriteLoader.ReleaseSprite(address + "_ui");
            return;
        }
        Object.Destroyed += _ => AddressablesSpriteLoader.ReleaseSprite(address + "_ui");
        foreach (var card in cardImages)
        {
            (card.Sprite, card.Enabled) = (sprite, true);
            card.Transform.LocalScale = new(0.4f);
            card.Transform.ScaleTo(1, Fade).Ease(Ease.OutBack).After(Wait + 2 * NextPart);
        }
    }

    /// <summary>The picture first, then the name.</summary>
    void Enter()
    {
        avatar.Transform.LocalScale = default;
        avatar.Transform.ScaleTo(1, Fade).Ease(Ease.OutBack).After(Wait);
        plate.Transform.LocalScale = new(0.5f);
        plate.Transform.ScaleTo(1, Fade).Ease(Ease.OutBack).After(Wait + NextPart);
    }
}
