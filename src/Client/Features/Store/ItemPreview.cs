using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>Shows an item in use. Each kind has a template of its own, listed in <see cref="PreviewPopupPath"/>.</summary>
abstract class ItemPreview : Component
{
    /// <summary>What all of them fill.</summary>
    public const float Width = 840,
        Height = 540;

    public abstract void Show(Item item);
}
