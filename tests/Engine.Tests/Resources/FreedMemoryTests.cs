/*
 * Checks that a destroyed object tree can be garbage collected although a static field still holds
 * one of its components. The tree is built and destroyed in a separate method that hands back only
 * a weak reference, which the test then polls while asking for memory to be given back.
 */
using System.Runtime.CompilerServices;

namespace Quorzel.Engine.Tests;

public class FreedMemoryTests : IDisposable
{
    static readonly PerRun<Image?> latest = new(() => null);

    readonly TestHost host = new(40, 40);

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_destroyed_screen_leaves_memory_though_somebody_remembers_it()
    {
        var screen = ShowAndDestroy();
        var giving = Task.CompletedTask;
        host.Until(
            () =>
            {
                // Starts another round only when the previous one has finished, so rounds never
                // overlap.
                if (giving.IsCompleted)
                    giving = FreedMemory.GiveBack();
                return !screen.TryGetTarget(out _);
            },
            "the end of the screen"
        );
    }

    /// <summary>A method of its own, whose variables end with it.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference<SceneObject> ShowAndDestroy()
    {
        latest.Value = new Image { Sprite = Sprite.White };
        var screen = Scenes.Place(new SceneObject("Screen") { Children = { new SceneObject("Part") { Components = { latest.Value } } } });
        host.Frames();
        screen.DestroyNow();
        host.Frames();
        return new(screen);
    }
}
