/*
 * Plays a new level in steps, each started when the one before completes. Render fills the bar to
 * the end of the old level, then from zero to the player's place in the new one, with the points
 * counting alongside. HandOut then opens the chest, or skips it when there is nothing inside, and
 * the end view follows. When that calls back, the popup is taken off the queue.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.LevelUp.Obsolete.LevelUpPopUp>("Prefabs/Popups/LevelUpChestPopup")]

namespace Quorzel.LevelUp.Obsolete;

/// <summary>The show of a new level before the present one: a bar fills up to it, then a chest hands out its rewards.</summary>
sealed class LevelUpPopUp : Component, ITemplate
{
    /// <summary>
    /// Where the bar starts in the old level. It is a fixed share, not the player's real one.
    /// </summary>
    const float Begins = 0.65f;
    /// <summary>
    /// Seconds for the two fills, 1.25 together. The counts use the same values, so number and bar
    /// arrive at once.
    /// </summary>
    const double ToTheEnd = 0.5,
        FromTheStart = 0.75;

    public required RewardChest Chest { get; init; }
    public required ChestEnd End { get; init; }
    public required SceneObject levelUpContainer { get; init; }
    public required Image levelFill { get; init; }
    public required Label levelText { get; init; }
    public required Label expsText { get; init; }

    public static SceneObject Build()
    {
        var (chest, end, bar) = (RewardChest.Build(), ChestEnd.Build(), new ProgressBar("Progress"));
        var (level, points) = (Theme.Display1.Label(Theme.BrassLight), Theme.Title2.Label(Theme.Ivory));
        var container = new Column("Level", Theme.Space.Inside, Alignment.MiddleCenter)
        {
            Transform = { Size = new(800, 320) },
            ExpandsWidth = true,
            Children =
            {
                new SceneObject("Number") { Components = { level } },
                bar,
                new SceneObject("Points") { Components = { points } },
            },
        };
        // Stays hidden until HandOut finds rewards to put in it.
        chest.ActiveSelf = false;
        var popup = new SceneObject("LevelUpChestPopup")
        {
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Dusk, Theme.Night) },
                new LevelUpPopUp
                {
                    Chest = chest.Get<RewardChest>()!,
                    End = end.Get<ChestEnd>()!,
                    levelUpContainer = container,
                    levelFill = bar.Component.fill!.Get<Image>()!,
                    levelText = level,
                    expsText = points,
                },
            },
            Children = { chest, end, container },
        };
        popup.Transform.Fill();
        return popup;
    }

    /// <param name="expPoints">Of the player in all.</param>
    public void Render(RewardBundle reward, int newLevel, int expPoints)
    {
        // For the old level just its width matters, so 0 points will do; the new one needs the
        // real total.
        var (before, now) = (LevelProgress.Of(newLevel - 1, 0), LevelProgress.Of(newLevel, expPoints));
        SoundManager.PlaySound("PowerEvent/points_progress");
        levelFill.FillAmount = Begins;
        levelText.Text = Digits(newLevel - 1);
        // Without a width the first count reads 0/0.
        var width = before.Needed ?? 0;
        levelFill
            .FillTo(1, ToTheEnd)
            .OnComplete(() =>
            {
                levelText.Text = Digits(newLevel);
                // Emptied before the second fill, or the bar would run backwards from full to the
                // new share.
                levelFill.FillAmount = 0;
                levelFill.FillTo(now.Share, FromTheStart).OnComplete(() => HandOut(reward));
                // The last level has no Needed, so the points stand on both sides of the stroke.
                Count(0, now.Points, now.Needed ?? now.Points, FromTheStart);
            });
        // Starts where the bar does: a width of 200 counts from 130/200 to 200/200.
        Count((int)Math.Round(width * Begins), width, width, ToTheEnd);
    }

    static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    void Count(int from, int to, int width, double seconds) =>
        expsText.DOTextInt(from, to, seconds, number => $"{StringHelpers.NumberFormat(number)}/{StringHelpers.NumberFormat(width)}");

    void HandOut(RewardBundle reward)
    {
        // With no rewards the level stays in view and the end comes directly; otherwise the chest
        // takes its place.
        if (reward.CountNumberOfRewardsInBundle() == 0)
        {
            ShowEnd();
            return;
        }
        levelUpContainer.SetActive(false);
        Chest.Object.SetActive(true);
        Chest.Fill(reward, 0, countsUp: false, ShowEnd);

        // Shared by both ways out, so the queue moves on in either case, and not before the end
        // view is done.
        void ShowEnd() => End.Show(reward, () => PopupsScheduler.Dequeue());
    }
}
