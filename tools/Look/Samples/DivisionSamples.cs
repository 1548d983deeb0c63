/*
 * Shows the popups, the top notch and the competition box that report a player's progress in
 * divisions, each filled with fixed data. Every entry goes through Show, which first scripts the
 * web answer and then runs the action that opens the piece. The pictures named in the data can
 * therefore be served without a network.
 */
using Quorzel.Divisions;
using Quorzel.Look;
using SkiaSharp;

[assembly: Samples<DivisionSamples>]

namespace Quorzel.Look;

/// <summary>What divisions tell of a player's way.</summary>
sealed class DivisionSamples : ISamples
{
    /// <summary>
    /// The scripted answer ignores the request, so the same drawing comes back whatever path stands
    /// here.
    /// </summary>
    const string Picture = "https://pictures.example/level.png";

    /// <summary>
    /// One instance shared by every opening of the summary, so a change made to it would carry over
    /// to the next one.
    /// </summary>
    static readonly MultiplierData multiplier = new()
    {
        remaining_games_with_bonus = 3,
        multiplier_games_count = 5,
        multiplier_value = 2,
        multiplier_image = Picture,
    };

    /// <summary>
    /// Each read builds a new dictionary, but nothing opens until an action is called. The unranked
    /// summary leaves points, rank, prize and multiplier unset to show the popup without them.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["division_summary"] = () =>
                Show(() =>
                    SeasonSummaryPopup.Show(
                        new()
                        {
                            points = 1240,
                            rank = 18,
                            icon = Picture,
                            title = "divisions.level.fortress",
                            game_module = "Vavader",
                            claimed_leaderboard_prize = new() { tokens = 800 },
                            division_multiplier = multiplier,
                        }
                    )
                ),
            ["division_summary_unranked"] = () =>
                Show(() =>
                    SeasonSummaryPopup.Show(
                        new()
                        {
                            icon = Picture,
                            title = "divisions.level.tent",
                            game_module = "Vavader",
                        }
                    )
                ),
            ["division_new_level"] = () =>
                Show(() =>
                    DivisionsLevelingUpPopup.Show(
                        new()
                        {
                            game_module = "vavader",
                            level_progression_info = new()
                            {
                                old_level_icon = Picture,
                                old_level_name = "divisions.level.gate",
                                new_level_icon = Picture,
                                new_level_name = "divisions.level.fortress",
                            },
                        }
                    )
                ),
            ["division_points"] = () =>
                Show(() =>
                    DivisionsActions.RenderDivsTopNotch(
                        new()
                        {
                            game_module = "Vavader",
                            points = [1240, 1300],
                            max_level_points = 1599,
                            current_level_icon = Picture,
                            multiplier_image = Picture,
                        }
                    )
                ),
            ["division_box"] = () =>
                Show(() =>
                {
                    // Unlike the other entries, which call a method that does the showing, this
                    // one builds the box, sizes it and puts it on the canvas itself. Enable comes
                    // last, when the box already has its size and its place in the scene.
                    var box = DivisionCompetitionBox.Build();
                    box.Transform.Size = new(1000, 128);
                    Scenes.Find("LightBoxCanvas")!.Children.Add(box);
                    box.Get<DivisionCompetitionBox>()!
                        .Enable(
                            new()
                            {
                                icon = Picture,
                                points = 1240,
                                max_points = 1599,
                                ends_at = 300_000,
                                progress_percentage = 40,
                            }
                        );
                }),
        };

    /// <summary>
    /// Takes an action rather than a finished object because the answer must be in place before
    /// anything is built that might ask for a picture.
    /// </summary>
    static void Show(Action open)
    {
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = _ =>
            new(200, Samples.Picture("Divisions/division", SKColors.Transparent), []);
        open();
    }
}
