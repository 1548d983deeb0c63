/*
 * Gets a test method called in such a way that a TestHost can draw frames while the method's task
 * is unfinished. Three nested steps lead there: HostedCase makes a Runner, the Runner makes an
 * Invoker, and the Invoker overrides the call itself. The first two only pass on what xunit gives
 * them, so that the next step is the one defined here.
 */
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Quorzel.Client.Tests;

/// <summary>
/// Runs a test whose host was made before it. What its body begins goes on with the host's frames, as in the application.
/// Otherwise the test runner would wait for that without end, since no frame is drawn once the body is over.
/// </summary>
sealed class HostedCase(
    IXunitTestCase test,
    IMessageBus bus,
    object[] toConstruct,
    ExceptionAggregator errors,
    CancellationTokenSource cancel
) : XunitTestCaseRunner(test, test.DisplayName, test.SkipReason, toConstruct, test.TestMethodArguments, bus, errors, cancel)
{
    protected override XunitTestRunner CreateTestRunner(
        ITest test,
        IMessageBus bus,
        Type type,
        object[] toConstruct,
        MethodInfo method,
        object[] arguments,
        string skipReason,
        IReadOnlyList<BeforeAfterTestAttribute> around,
        ExceptionAggregator errors,
        CancellationTokenSource cancel
    ) => new Runner(test, bus, type, toConstruct, method, arguments, skipReason, around, errors, cancel);

    sealed class Runner(
        ITest test,
        IMessageBus bus,
        Type type,
        object[] toConstruct,
        MethodInfo method,
        object[] arguments,
        string skipReason,
        IReadOnlyList<BeforeAfterTestAttribute> around,
        ExceptionAggregator errors,
        CancellationTokenSource cancel
    ) : XunitTestRunner(test, bus, type, toConstruct, method, arguments, skipReason, around, errors, cancel)
    {
        /// <summary>
        /// Hands on the aggregator it is given, which collects the errors of this call, while the
        /// rest comes from the runner's own properties.
        /// </summary>
        protected override Task<decimal> InvokeTestMethodAsync(ExceptionAggregator errors) =>
            new Invoker(
                Test,
                MessageBus,
                TestClass,
                ConstructorArguments,
                TestMethod,
                TestMethodArguments,
                BeforeAfterAttributes,
                errors,
                CancellationTokenSource
            ).RunAsync();
    }

    sealed class Invoker(
        ITest test,
        IMessageBus bus,
        Type type,
        object[] toConstruct,
        MethodInfo method,
        object[] arguments,
        IReadOnlyList<BeforeAfterTestAttribute> around,
        ExceptionAggregator errors,
        CancellationTokenSource cancel
    ) : XunitTestInvoker(test, bus, type, toConstruct, method, arguments, around, errors, cancel)
    {
        protected override object CallTestMethod(object testClass)
        {
            // A test without a running host is called just as xunit would do it.
            if (TestHost.Running is not { } host)
                return base.CallTestMethod(testClass);
            // Has to be read before TakeContinuations puts the host in charge; the finally block
            // gives it back even if the test throws.
            var runners = SynchronizationContext.Current;
            host.TakeContinuations();
            try
            {
                var result = base.CallTestMethod(testClass);
                // A test that is not asynchronous returns no task and draws no extra frames. A
                // failed task counts as completed, so the loop ends and xunit finds the exception
                // in the result.
                while (result is Task { IsCompleted: false })
                    host.Frames();
                return result;
            }
            finally
            {
                SynchronizationContext.SetSynchronizationContext(runners);
            }
        }
    }
}
