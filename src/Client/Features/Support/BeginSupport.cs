[assembly: Quorzel.Entry<Quorzel.BeginSupport>(order: 10)]

namespace Quorzel;

sealed class BeginSupport : AfterSignIn
{
    public override void Run() => HelpshiftHelper.Init(bannedUser: false);
}
