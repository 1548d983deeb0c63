using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.SocialGifting;

/// <summary>Somebody who may be ticked as a receiver, in the deck's row or among all players.</summary>
sealed class AvatarSocialGifting : Component, IRow<Candidate>
{
    public const float Width = 128,
        Height = 168;

    const float PictureSize = 104,
        SmallestName = 22;

    Candidate? candidate;

    public required PlayerPicture avatar { get; init; }
    public required Label avatarName { get; init; }
    public required SceneObject checkmark { get; init; }

    public static SceneObject Build()
    {
        var (picture, name) = (new PlayerPicture(PictureSize), Theme.Caption2.Label(Theme.Ivory));
        // A press anywhere ticks the player, and opens no profile.
        (picture.Object.Get<Button>()!.Enabled, picture.Rim.TakesRays, name.Wraps) = (false, false, false);
        var tick = new TickStar();
        picture.Children.Add(tick);
        var slot = new AvatarSocialGifting
        {
            avatar = picture,
            avatarName = name,
            checkmark = tick,
        };
        return new Column("Receiver", 8, Alignment.MiddleCenter)
        {
            Transform = { Size = new(Width, Height) },
            Height = Height,
            Width = Width,
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button { Clicked = { slot.Press } },
                slot,
            },
            Children = { picture, new Words("Name", name) },
        };
    }

    public void Show(Candidate item)
    {
        var isNew = candidate?.Player.Id != item.Player.Id;
        candidate = item;
        checkmark.SetActive(item.IsTicked);
        avatarName.Color = item.IsTicked ? Theme.Ivory : Theme.Mist;
        if (!isNew)
            return;
        avatar.Component.SetUser(item.Player);
        RunTimeTextFixer.FixShortened(avatarName, item.Player.Login ?? "", Width, Theme.Caption2.Size, SmallestName);
    }

    void Press() => candidate?.Pressed(candidate.Player, !candidate.IsTicked);
}

/// <param name="Pressed">Is told whether the player is wanted now.</param>
sealed record Candidate(IPlayer Player, bool IsTicked, Action<IPlayer, bool> Pressed);
