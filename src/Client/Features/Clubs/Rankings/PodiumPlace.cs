/*
 * Builds and runs one column of a podium: a picture with a name and a score below it. Make
 * assembles the scene object, with either a club's logo that can be pressed or a player's face,
 * and hands back the component that keeps the parts. The picture starts at scale zero, so it stays
 * unseen until Reveal. Clear blanks a place for reuse, the Show that fits its kind fills it, and
 * Reveal brings in picture and score.
 */
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>One of the three places of a podium, for a club or a player.</summary>
sealed class PodiumPlace : Component
{
    const float TextHeight = 128,
        NameRoom = 290,
        CrownSize = 96;

    /// <summary>
    /// A club's place has logo and way and a null player, a player's place the reverse; the two
    /// public Show methods count on this and would fail on the other kind.
    /// </summary>
    public required ClubPicture? logo { get; init; }
    public required PlayerPicture? player { get; init; }

    /// <summary>Where a press on the picture leads.</summary>
    public required ClubGameLeaderboardPanel? way { get; init; }
    public required Label title { get; init; }
    public required Label score { get; init; }
    public required SceneObject picture { get; init; }

    /// <summary>
    /// Places count from 0, so place 0 gets its own title style and the crown, and its object is
    /// called Place1. The metal colours a player's rim and plays no part for a club.
    /// </summary>
    public static PodiumPlace Make(int place, bool isPlayer, float size, SKColor metal)
    {
        var (title, score) = ((place == 0 ? Theme.Subtitle3 : Theme.Title3).Label(Theme.Ivory), Theme.Title3.Label(Theme.BrassLight));
        title.Wraps = score.Wraps = false;
        var holder = new SceneObject("Picture")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                Size = new(size),
                AnchoredPosition = new(0, TextHeight),
                LocalScale = default,
            },
        };
        PodiumPlace slot;
        if (isPlayer)
        {
            var face = new PlayerPicture(size);
            (face.Rim.OutlineColor, face.Rim.OutlineWidth) = (metal, 6);
            holder.Children.Add(face);
            slot = new()
            {
                logo = null,
                player = face,
                way = null,
                title = title,
                score = score,
                picture = holder,
            };
        }
        else
        {
            var (logo, way) = (new ClubPicture(size), new ClubGameLeaderboardPanel());
            logo.Component.avatarImage.TakesRays = true;
            logo.Components.Add(new Button { Target = logo.Component.avatarImage });
            logo.Components.Add(way);
            holder.Children.Add(logo);
            slot = new()
            {
                logo = logo,
                player = null,
                way = way,
                title = title,
                score = score,
                picture = holder,
            };
        }
        // The crown is a child of the holder, so it grows with the picture in Reveal; its foot
        // sits 8 below the holder's top edge.
        if (place == 0)
            holder.Children.Add(
                new Artwork("Clubs/Podium/crown", CrownSize, CrownSize * 0.72f, name: "Crown")
                {
                    Transform =
                    {
                        AnchorMin = new(0.5f, 1),
                        AnchorMax = new(0.5f, 1),
                        Pivot = new(0.5f, 0),
                        AnchoredPosition = new(0, -8),
                    },
                }
            );
        _ = new SceneObject($"Place{place + 1}")
        {
            Transform = { Size = new(320, TextHeight + size) },
            Components = { slot },
            Children = { holder, Line("Name", title, 64), Line("Score", score, 14) },
        };
        return slot;
    }

    public void Clear()
    {
        picture.Transform.LocalScale = default;
        (title.Text, score.Text) = ("", "");
        score.Color = score.Color.WithAlpha(0);
    }

    public void Show(GroupsLeaderboardItem club, string game)
    {
        logo!.Component.UpdateClubAvatar(club.avatar);
        way!.UpdateGameModule(game, club.group_id);
        Show(club.name, club.score);
    }

    public void Show(GroupLeaderboardUser member)
    {
        // An entry without a user leaves the place as it was, which is blank after Clear.
        if (member.min_user is not { } user)
            return;
        player!.Component.SetUser(user);
        Show(user.login, member.score);
    }

    /// <param name="time">0 for a podium that the player has seen before.</param>
    public void Reveal(float time)
    {
        // Both durations scale with time: 2 gives 0.8 for the picture and 0.7 for the score.
        picture.Transform.ScaleTo(1, 0.4 * time).Ease(Ease.OutBack);
        score.FadeTo(1, 0.35 * time);
    }

    void Show(string? name, int points)
    {
        RunTimeTextFixer.FixShortened(title, name ?? "", NameRoom);
        score.Text = points.Grouped();
    }

    static SceneObject Line(string name, Label label, float above) =>
        new Words(name, label)
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                SizeDelta = new(0, 50),
                AnchoredPosition = new(0, above),
            },
        };
}
