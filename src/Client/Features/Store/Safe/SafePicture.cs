using Quorzel.Models;

namespace Quorzel.Store;

static class SafePicture
{
    public static Sprite? Of(Safe safe) =>
        Named(
            safe.tokens == 0 ? "empty"
            : safe.tokens < safe.minimum_amount_to_purchase ? "some"
            : safe.tokens < safe.maximum_amount ? "half"
            : "full"
        );

    public static Sprite? Open => Named("open");

    public static Sprite? Empty => Named("empty");

    static Sprite? Named(string name) => Resources.Load<Sprite>("Store/Safe/" + name);
}
