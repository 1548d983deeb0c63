/*
 * Takes the place of xunit's test framework for this assembly, so that several processes can share
 * out one set of tests. The executor wraps each test case in a SharedCase before the usual run.
 * When its turn comes, the case tries to create a mark named by its id in the folder from
 * TESTS_BEGUN: the process that succeeds runs the test, and the others return an empty summary.
 */
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestFramework("Quorzel.Client.Tests.SharedRun", "Quorzel.Client.Tests")]

namespace Quorzel.Client.Tests;

/// <summary>
/// Several processes may run these tests side by side, as <c>./test</c> does: each takes the next one that nobody has
/// begun. What has begun stands in a folder that the processes share; without one, all tests run here.
/// </summary>
public sealed class SharedRun(IMessageSink messages) : XunitTestFramework(messages)
{
    /// <summary>
    /// Null means that nothing is shared. Marks are not removed here, so a folder that still holds
    /// those of an earlier run makes their tests be passed over.
    /// </summary>
    static readonly string? begun = Environment.GetEnvironmentVariable("TESTS_BEGUN");

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        /// <summary>
        /// Wrapping happens after discovery, so the tests are found and filtered as usual.
        /// </summary>
        protected override void RunTestCases(
            IEnumerable<IXunitTestCase> cases,
            IMessageSink messages,
            ITestFrameworkExecutionOptions options
        ) => base.RunTestCases(cases.Select(one => new SharedCase(one)), messages, options);
    }

#pragma warning disable xUnit3001 // It is never made anew from a text.
    sealed class SharedCase(IXunitTestCase inner) : LongLivedMarshalByRefObject, IXunitTestCase
#pragma warning restore xUnit3001
    {
        /// <summary>
        /// The type is compared exactly because xunit's theory case derives from XunitTestCase and
        /// would pass an is check; it has to run by its own RunAsync. A case that another process
        /// has begun adds nothing to the totals.
        /// </summary>
        public async Task<RunSummary> RunAsync(
            IMessageSink messages,
            IMessageBus bus,
            object[] arguments,
            ExceptionAggregator errors,
            CancellationTokenSource cancel
        ) =>
            !IsFirst() ? new RunSummary()
            // Others hold several tests, or none.
            : inner.GetType() == typeof(XunitTestCase) ? await new HostedCase(inner, bus, arguments, errors, cancel).RunAsync()
            : await inner.RunAsync(messages, bus, arguments, errors, cancel);

        bool IsFirst()
        {
            if (begun is null)
                return true;
            var mark = Path.Combine(begun, UniqueID);
            try
            {
                // Spares an exception for the many marks that are already there; it does not
                // decide who runs the test.
                if (File.Exists(mark))
                    return false;
                // CreateNew fails if the file exists, so of two processes that get here together
                // only one goes on. The file is closed at once and stays as the mark.
                using var file = new FileStream(mark, FileMode.CreateNew);
                return true;
            }
            catch (IOException) when (File.Exists(mark))
            {
                // Another process was quicker between the check and the creation. Other failures,
                // such as a missing folder, do not pass the filter and surface as errors, so that
                // no test is lost silently.
                return false;
            }
        }

        public Exception InitializationException => inner.InitializationException;
        public IMethodInfo Method => inner.Method;
        public int Timeout => inner.Timeout;
        public string DisplayName => inner.DisplayName;
        public string SkipReason => inner.SkipReason;
        public ISourceInformation SourceInformation
        {
            get => inner.SourceInformation;
            set => inner.SourceInformation = value;
        }
        public ITestMethod TestMethod => inner.TestMethod;
        public object[] TestMethodArguments => inner.TestMethodArguments;
        public Dictionary<string, List<string>> Traits => inner.Traits;
        /// <summary>
        /// Has to be the same in each process for the same test, as the marks are named by it.
        /// </summary>
        public string UniqueID => inner.UniqueID;

        public void Serialize(IXunitSerializationInfo info) => inner.Serialize(info);

        public void Deserialize(IXunitSerializationInfo info) => inner.Deserialize(info);
    }
}
