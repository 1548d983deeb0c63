/*
 * Lets the club's creator or another caller of Show pick one of up to three won trophies to
 * feature. Show stores the trophy's id and schedules the popup; once the popup starts, WhenStarted
 * reads that id, puts the matching trophy first and fills the rest with the latest ones. Presses
 * on the pictures go to SelectPosition, which only changes the marks and the remembered position.
 * Confirm sends the chosen trophy's id and closes the popup.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubSelectFeaturePosition>("Clubs/ClubSelectFeaturePosition")]

namespace Quorzel;

/// <summary>Chooses the trophy that the club is proudest of: the one just seen, or one of its latest.</summary>
sealed class ClubSelectFeaturePosition : GenericPopupRenderer, ITemplate
{
    public const string Id = "club_trophy_set_feature";

    const int Positions = 3;
    const float Cell = 240,
        Chosen = 1.22f,
        Small = 0.82f;
    const double Turning = 0.3;

    /// <summary>
    /// Carries the id from Show to WhenStarted, since the popup is named by its template path and
    /// gets no argument.
    /// </summary>
    static readonly PerRun<int> wanted = new(() => -1);

    public required Image[] trophyAvatar { get; init; }

    int currentSelected = -1;
    bool isFirstTime = true;
    List<AcquiredTrophy> trophies = [];

    public static SceneObject Build()
    {
        // The popup and the loop share this array, so the pictures put in below are the ones that
        // the popup reads later.
        var (pictures, row) = (new Image[Positions], new Row("Positions", alignment: Alignment.MiddleCenter));
        var popup = new ClubSelectFeaturePosition { trophyAvatar = pictures };
        for (var i = 0; i < Positions; i++)
        {
            // Each button needs its own copy: a for loop has one i, and by the time of a press it
            // would be 3 for all buttons.
            var position = i;
            pictures[i] = new() { KeepsProportions = true };
            row.Children.Add(
                new Artwork($"Position{i}", pictures[i], Cell, Cell * Chosen)
                {
                    Components =
                    {
                        new Button { Tints = Tints.None, Clicked = { () => popup.SelectPosition(position) } },
                    },
                }
            );
        }
        return new PopupPanel("FeaturedTrophy", "trophy")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.trophies.feature_which"),
                row,
                new DesignButton("Confirm") { Term = "confirm", Clicked = { popup.Confirm } },
            },
        };
    }

    /// <param name="trophyId">Of those that the open club has won.</param>
    public static void Show(int trophyId)
    {
        wanted.Value = trophyId;
        PopupsScheduler.Show(new BasePopup(Id) { TemplatePath = "Clubs/ClubSelectFeaturePosition" });
    }

    public void SelectPosition(int selected)
    {
        // The first call shrinks every other position, as none has been marked yet. Later calls
        // shrink just the previous choice: going from 0 to 2 marks 0 small and 2 large, and leaves
        // 1 alone.
        for (var i = 0; i < Positions; i++)
        {
            if (i != selected && (isFirstTime || i == currentSelected))
                Mark(i, isChosen: false);
        }
        (currentSelected, isFirstTime) = (selected, false);
        Mark(selected, isChosen: true);
    }

    protected override void WhenStarted()
    {
        var won = (UniduxWrapper.State.GetState<ClubsState>().currentGroup?.acquired_trophies?.grouped_trophies ?? [])
            .Values.SelectMany(group => group)
            .ToList();
        // True sorts before false, so the wanted trophy leads whatever its date. With 7 wanted and
        // won before 9, 8 and 5, in falling order of date, the result is 7, 9, 8. An id that isn't
        // found leaves the three latest.
        trophies =
        [
            .. won.OrderByDescending(trophy => trophy.acquired_group_trophy_id == wanted.Value)
                .ThenByDescending(trophy => trophy.acquired_at)
                .Take(Positions),
        ];
        for (var i = 0; i < Positions; i++)
        {
            var picture = trophyAvatar[i];
            picture.Object.SetActive(i < trophies.Count);
            // Stays off until its sprite arrives, so that no blank picture shows meanwhile.
            picture.Enabled = false;
            if (i < trophies.Count)
                ImageLoader.LoadSprite(trophies[i].avatar, sprite => (picture.Sprite, picture.Enabled) = (sprite, true));
        }
        // Position 0 holds the wanted trophy if it was found. This call also gives the other
        // positions their small look.
        SelectPosition(0);
    }

    void Confirm()
    {
        // Position 0 is selected even when the club has won nothing; then there is no entry to
        // send and the popup just closes.
        if (currentSelected < trophies.Count)
            ClubsActions.SetClubFeaturedTrophy(trophies[currentSelected].acquired_group_trophy_id);
        PopupsScheduler.Dismiss(Id);
    }

    void Mark(int position, bool isChosen)
    {
        trophyAvatar[position].Transform.ScaleTo(isChosen ? Chosen : Small, Turning);
        trophyAvatar[position].Color = SkiaSharp.SKColors.White.WithAlpha((byte)(isChosen ? 255 : 128));
    }
}
