/*
 * Checks how an Animator picks its state from named values and plays triggers beside it. Made
 * builds an object that rises to 1 by default, sinks to -1 and destroys itself once ToastOut is
 * true, and doubles its size and back on "scale". The tests advance the host's time and look at
 * the object between steps.
 */
namespace Quorzel.Engine.Tests;

public class AnimatorTests : IDisposable
{
    sealed class Toast : Component
    {
        public void Leave() => Object.Destroy();
    }

    readonly TestHost host = new(200, 200);

    public void Dispose() => host.Dispose();

    static SceneObject Made() =>
        new("toast")
        {
            Components =
            {
                new Toast(),
                new Animator
                {
                    States =
                    {
                        new("ToastOut", true, static animator =>
                            Tweens.Sequence().Append(animator.Transform.MoveYTo(-1, 0.2)).Call(animator.Object.Get<Toast>()!.Leave)
                        ),
                        new(static animator => animator.Transform.MoveYTo(1, 0.2)),
                    },
                    Triggers = { ["scale"] = static animator => animator.Transform.ScaleTo(2, 0.1).Loop(2, thereAndBack: true) },
                },
            },
        };

    [Fact]
    public void States_follow_their_values_and_clips_call_methods()
    {
        // Works on a copy, so the last check can tell that Leave destroyed the copy and spared the
        // one it was made from.
        var toast = Scenes.Place(Made()).Copy();
        var animator = toast.Get<Animator>()!;
        host.Seconds(0.3);
        Assert.Equal(1, toast.Transform.Position.Y);
        Assert.False(animator.GetBool("ToastOut"));

        animator.SetBool("ToastOut", true);
        host.Seconds(0.1);
        // Setting the same value halfway must not restart the clip: 0.1 + 0.1 s completes its 0.2
        // s, where a restart would need 0.1 s more.
        animator.SetBool("ToastOut", true);
        Assert.True(animator.GetBool("ToastOut") && toast != null);
        host.Seconds(0.1);
        Assert.True(toast == null);
        Assert.True(Scenes.Find("toast") != null);
    }

    [Fact]
    public void A_trigger_plays_once_beside_the_state_and_waits_for_a_hidden_object()
    {
        var toast = Scenes.Place(Made());
        var animator = toast.Get<Animator>()!;
        toast.SetActive(false);
        animator.SetTrigger("scale");
        // The trigger stays set while the object is hidden, and is used up as soon as the object
        // is shown.
        Assert.True(animator.GetTrigger("scale"));
        host.Seconds(1);
        toast.SetActive(true);
        Assert.False(animator.GetTrigger("scale"));
        // The first of two passes of 0.1 s ends here at full size; the second leads back to 1.
        host.Seconds(0.1);
        Assert.Equal(2, toast.Transform.LocalScale.X, 0.001);
        host.Seconds(0.5);
        Assert.Equal((1, 1), (toast.Transform.LocalScale.X, toast.Transform.Position.Y));
    }
}
