using System.Numerics;

namespace Quorzel.Games.ShootIt;

// Whoever is new is shown how to aim, first with the simplest puck, another time with one that has no room behind it.
sealed partial class ShootItGameManager
{
    const double BeforeLesson = 1;

    /// <summary>Farther from the middle there is little room to pull.</summary>
    const float PuckVerticalPositionTutorialThreshHold = 3.25f;

    ShootItControllerTutorial? tutorial;

    /// <summary>The lesson that was shown last; it counts as learnt with the next shot.</summary>
    int recentlyShowedTutorialId;

    bool MayTeach =>
        match
            is {
                CurrentGameState: GameState.MatchActive,
                WaitingForPhysicsResponse: false,
                InSimulation: false,
                TransformManipulationActive: false
            }
        && GameStore.IsMyTurn()
        && GameStore.IAmPlaying();

    public void OnPuckShoot()
    {
        if (recentlyShowedTutorialId > 0)
            StorageHelper.ES3_Save(KeyOf(recentlyShowedTutorialId), true);
        recentlyShowedTutorialId = 0;
        OnControllerInputUpdate();
    }

    public void OnControllerInputUpdate()
    {
        tutorial.OrNull()?.StopTutorial();
        tutorial = null;
    }

    static string KeyOf(int lesson) =>
        lesson == 1 ? StorageHelper.ShootItControllerTutorialShownType1 : StorageHelper.ShootItControllerTutorialShownType2;

    void InitiateControllerTutorialIfNeeded()
    {
        var lesson =
            !StorageHelper.ES3_Load(KeyOf(1), false) ? 1
            : !StorageHelper.ES3_Load(KeyOf(2), false) ? 2
            : 0;
        if (
            lesson == 0
            || tutorial != null
            || !MayTeach
            || RadialAimVisualizer.instance is { IsShown: true }
            || (lesson == 1 ? GetPuckForType1Tutorial() : GetPuckForType2Tutorial()) is not { } puck
        )
            return;
        var item = ShootItControllerTutorial.Build();
        pucksParentTransform.Object.Children.Add(item);
        tutorial = item.Get<ShootItControllerTutorial>();
        recentlyShowedTutorialId = lesson;
        tutorial!.InitiateControllerTutorial(puck, lesson, invertTypeTwoDirection: puck.Y > 0);
    }

    IEnumerable<Vector2> MyPucks() =>
        match.Pucks.Where(puck => puck.isMine).Select(puck => new Vector2(puck.Transform.LocalPosition.X, puck.Transform.LocalPosition.Y));

    /// <summary>One far in front, with room around it.</summary>
    Vector2? GetPuckForType1Tutorial()
    {
        Vector2? found = null;
        var best = new Vector2(-10, -3);
        foreach (var puck in MyPucks())
        {
            if ((puck.Y > best.Y && puck.X >= best.X) || (puck.X > best.X && MathF.Abs(best.Y) < PuckVerticalPositionTutorialThreshHold))
                found = best = puck;
        }
        return found;
    }

    /// <summary>One at the edge that is behind the ball.</summary>
    Vector2? GetPuckForType2Tutorial()
    {
        Vector2? found = null;
        var best = new Vector2(-10, 0);
        foreach (var puck in MyPucks())
        {
            if (
                puck.X > best.X
                && puck.X < match.Ball!.Transform.LocalPosition.X
                && MathF.Abs(puck.Y) > MathF.Max(PuckVerticalPositionTutorialThreshHold, MathF.Abs(best.Y))
            )
                found = best = puck;
        }
        return found;
    }
}
