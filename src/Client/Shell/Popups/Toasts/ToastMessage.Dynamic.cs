using System.Numerics;
using SkiaSharp;

namespace Quorzel;

// Toasts at a place of the world, such as above a card. They replace none.
public static partial class ToastMessage
{
    public static SceneObject GetDynamicToast()
    {
        var toast = Resources.Load<Template>("Prefabs/DynamicToast")!.Create();
        toast.Transform.Position = Vector3.Zero;
        return toast;
    }

    /// <param name="message">As it was typed.</param>
    /// <param name="destroy">Whether it goes by itself.</param>
    public static SceneObject ShowDynamicToast(string message, bool destroy = true) => ShowDynamicToast(message, Vector3.Zero, 1, destroy);

    public static SceneObject ShowDynamicToast(string message, Vector3 position, bool destroy = true) =>
        ShowDynamicToast(message, position, 1, destroy);

    /// <summary>Beside the middle; give it a place to have it elsewhere.</summary>
    public static SceneObject ShowDynamicToast(string message, float scale, bool destroy = true) =>
        ShowDynamicToast(message, Vector3.One, scale, destroy);

    public static SceneObject ShowDynamicToast(string message, Vector3 position, float scale, bool destroy = true) =>
        ShowDynamicToast(message, position, scale, SKColors.White, destroy);

    public static SceneObject ShowDynamicToast(string message, Vector3 position, float scale, SKColor color, bool destroy = true) =>
        ShowDynamicToast(message, position, scale, destroy, color, isBold: false);

    public static SceneObject ShowDynamicToast(string message, Vector3 position, float scale, bool destroy, SKColor color, bool isBold)
    {
        var toast = GetDynamicToast();
        toast.Transform.Position = position;
        toast.Transform.LocalScale = new(scale);
        toast.Get<DynamicToast>()!.Show(RunTimeTextFixer.Fix(message), color, isBold, destroy);
        return toast;
    }
}
