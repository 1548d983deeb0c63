/*
 * Describes a sponsor; its shallow Clone is independent because numbers and strings share no
 * changeable state.
 */
namespace Quorzel.Models;

public class Sponsor
{
    public int id;
    public string? name;
    public string? avatar;

    public Sponsor Clone() => (Sponsor)MemberwiseClone();
}
