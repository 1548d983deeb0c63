namespace Quorzel.Engine;

/// <summary>The layers of the one drawing order, lowest first; they compare by rank.</summary>
public enum SortingLayer
{
    Background,
    Splash,
    Default,
    InGame,
    ParticlesInGame,
    InGameTemp,
    Card,
    InGameLightbox,
    SideBar,
    Lightbox,
}
