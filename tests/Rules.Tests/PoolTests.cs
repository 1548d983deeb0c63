/*
 * Checks the physics of pool against results known from mechanics and against what players expect
 * of spin, cushions and pockets. Most tests place balls, let PoolSimulation.Run play one shot, and
 * read the replay or the balls themselves, which Run leaves at their final positions. A contact's
 * Iteration is an index into the frames of each ball, which is how the tests find the moments just
 * before and after a hit.
 */
using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pool;

namespace Quorzel.Rules.Tests;

public class PoolTests
{
    const double Frame = 1 / 60.0,
        Radius = PoolBall.BallRadius;

    static readonly PoolTable table = new(PoolTable.UsualMeasures);

    [Fact]
    public void A_ball_struck_in_its_middle_slides_then_rolls_with_five_sevenths_of_its_speed()
    {
        var ball = new PoolBall(0, default);
        new PoolShot(new(1, 0), 0.1).Strike(ball);
        var struck = ball.Velocity.X;
        // The sum is the speed of the ball's lowest point over the cloth; once it is nearly zero
        // the ball rolls without sliding. A ball struck to 1.4 should then run at 1.0.
        while ((ball.Velocity + ball.Roll.Turned * Radius).Length > 1e-9)
            ball.Rub(0.0001);
        Assert.Equal(struck * 5 / 7, ball.Velocity.X, 0.01);
    }

    [Theory]
    [InlineData(0, -0.02, 0.02)]
    [InlineData(-1, -1, -0.05)]
    [InlineData(1, 0.05, 1)]
    public void Struck_low_a_ball_comes_back_and_struck_high_it_follows(double up, double least, double most)
    {
        PoolBall[] balls = [new(0, new(-0.3, 0)), new(1, new(-0.2, 0))];
        PoolSimulation.Run(table, balls, new(new(1, 0), 0.11, new(0, up)), Frame);
        // Measured from where the first ball's centre is when the two touch, two radii before the
        // second ball.
        Assert.InRange(balls[0].Position.X - (-0.2 - 2 * Radius), least, most);
    }

    [Fact]
    public void Rolling_into_half_a_ball_both_part_at_the_known_angles()
    {
        // Set off by one radius, the centres meet at a distance of two, so the line between them
        // is tilted by 30 degrees, as sin 30° = 1/2.
        PoolBall[] balls = [new(0, new(-0.8, -Radius)), new(1, new(0.2, 0))];
        var replay = PoolSimulation.Run(table, balls, new(new(1, 0), 0.16), Frame);
        var hit = replay.Contacts[0].Iteration;
        Assert.Equal(34, -AngleOf(0), 2.0);
        Assert.Equal(29, AngleOf(1), 2.0);

        double AngleOf(int ball)
        {
            // Taken some frames after the hit, because the first ball's path still bends while it
            // slides.
            var way = replay.Frames[ball][hit + 20].Position - replay.Frames[ball][hit + 12].Position;
            return Math.Atan2(way.Y, way.X) * 180 / Math.PI;
        }
    }

    [Fact]
    public void Side_turns_a_ball_at_the_cushion()
    {
        var ball = new PoolBall(0, new(0.4, 0.2));
        var replay = PoolSimulation.Run(table, [ball], new(new(0, 1), 0.2, new(1, 0)), Frame);
        // Up to the cushion the ball must run straight, so the drift checked next can only come
        // from the cushion on.
        Assert.Equal(0.4, replay.Frames[0][replay.Contacts[0].Iteration - 1].Position.X, 0.001);
        Assert.True(ball.Position.X > 0.45);
    }

    [Theory]
    [InlineData(-1, 0.1), InlineData(-1, 0.15), InlineData(-0.5, 0.15), InlineData(0, 0.1), InlineData(1, 0.3)]
    public void No_ball_leaves_a_cushion_faster_than_it_came(double up, double force)
    {
        var replay = PoolSimulation.Run(table, [new(0, new(table.HalfLength - 0.15, 0.2))], new(new(1, 0), force, new(0, up)), Frame);
        var hit = replay.Contacts[0].Iteration;
        Assert.True(replay.Frames[0].Skip(hit).Max(frame => frame.Speed) < replay.Frames[0][hit - 1].Speed);
    }

    [Theory]
    [InlineData(0, 201), InlineData(90, 205), InlineData(180, 206)]
    public void Each_pocket_has_its_number(int turn, int pocket)
    {
        var mouth = table.Pockets.Single(one => one.Id == pocket).Mouth;
        // The ball starts six tenths of the way from the middle to the pocket. The turn only
        // shifts it slightly: 90 gives 0.0009.
        var replay = PoolSimulation.Run(table, [new(0, mouth * 0.6 + new Vec(turn * 1e-5, 0))], new(mouth, 0.2), Frame);
        Assert.Equal(pocket, Assert.Single(replay.Pottings).Pocket);
    }
}
