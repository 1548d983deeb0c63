/*
 * Builds and fills one row of a ranking: place, picture, name and score. `Build` makes a `Row`,
 * whose constructor creates the labels and the picture and hands the same instances to the
 * `LeaderboardRow` component, so that `Show` can change them without searching. `Show` may be
 * called again with another player, and then has to overwrite whatever the last one left.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Profile;

namespace Quorzel;

/// <param name="Place">From 1.</param>
sealed record RankedPlayer(int Place, LeaderboardUser User);

/// <summary>A player's place. The player's own stands out.</summary>
sealed class LeaderboardRow : Component, IRow<RankedPlayer>
{
    const float Picture = 88, RankWidth = 90;

    public required Label rankText { get; init; }
    public required Label xpsText { get; init; }
    public required HorizAvatarPanel avatarPanel { get; init; }
    public required ButtonFace Face { get; init; }

    public static SceneObject Build() => new Row().Object;

    public void Show(RankedPlayer item)
    {
        avatarPanel.UpdatePanel(item.User);
        // The place comes with the item; the user's own `rank` text is not read here.
        rankText.Text = item.Place.ToString(CultureInfo.InvariantCulture);
        xpsText.Text = item.User.score.ToString(CultureInfo.InvariantCulture);
        // Set in both cases, or a row that once showed the player would keep standing out for
        // somebody else.
        Face.Surface = item.User.IsMyUser() ? Theme.ChosenRow : Theme.Row;
    }

    sealed class Row : PressableObject
    {
        public Row() : base("Player", Theme.Row, 112)
        {
            var (picture, name) = (new PlayerPicture(Picture), new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft));
            var (rank, score) = (Theme.Title2.Label(Theme.Ivory), Theme.Title3.Label(Theme.BrassLight));
            // The name takes the width left over, which keeps the scores at the right edge.
            name.Components.Add(new LayoutElement { FlexibleWidth = 1 });
            var panel = new HorizAvatarPanel();
            Room.FlexibleWidth = 1;
            Clicked.Add(picture.Component.OpenAvatarPopup);
            Components.Add(new HorizontalGroup { Padding = new(Theme.Space.BetweenTargets, Theme.Space.Inside, 0, 0), Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft });
            Components.Add(new ReadingOrder());
            // The panel searches below this object for the name and the picture, on its first
            // update. Both must therefore be among the children by the time `Show` runs.
            Components.Add(panel);
            Components.Add(new LeaderboardRow { rankText = rank, xpsText = score, avatarPanel = panel, Face = Face });
            Children.Add(new SceneObject("Rank") { Components = { rank, new Upright(), new LayoutElement { MinWidth = RankWidth, PreferredWidth = RankWidth } } });
            Children.Add(picture);
            Children.Add(name);
            Children.Add(new SceneObject("XP") { Components = { score, new Upright() } });
        }
    }
}
